import type { ComponentProps, Ref } from 'react';
import { FlatList as PlainList } from 'react-native';
import { pressesCount } from '../frame/scrolling';

/** What a `ref` of a list holds. */
export type ListScroller<Row> = PlainList<Row>;

/** Apart from what else scrolls, since the login has no list. */
export const FlatList = <Row,>(
  props: ComponentProps<typeof PlainList<Row>> & { ref?: Ref<ListScroller<Row>> },
) => <PlainList {...pressesCount} {...props} />;
