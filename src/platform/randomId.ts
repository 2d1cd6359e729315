import { uuid } from 'expo-modules-core';

export const randomId = () => uuid.v4();
