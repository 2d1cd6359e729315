/*
 * Binds react-redux's hooks to the types of this store's state and dispatch.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { RootState, Store } from './store';

export const useAppSelector = useSelector.withTypes<RootState>();

export const useAppDispatch = useDispatch.withTypes<typeof Store.dispatch>();
