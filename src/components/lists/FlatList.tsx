import type { ComponentProps } from 'react';
import { FlatList as PlainList } from 'react-native';
import { pressesCount } from '../scrolling';

/** Apart from what else scrolls, since the login has no list. */
export const FlatList = <Row,>(props: ComponentProps<typeof PlainList<Row>>) => (
  <PlainList {...pressesCount} {...props} />
);
