import type { ComponentProps, Ref } from 'react';
import { FlatList as PlainList } from 'react-native';
import { ScrollView } from '../frame/scrolling';

/** What a `ref` of a list holds. */
export type ListScroller<Row> = PlainList<Row>;

/** Apart from what else scrolls, since the login has no list. */
export const FlatList = <Row,>(
  props: ComponentProps<typeof PlainList<Row>> & { ref?: Ref<ListScroller<Row>> },
) => (
  <PlainList
    renderScrollComponent={({ onScroll, ...own }) => (
      <ScrollView
        {...own}
        // Browsers tell the end of a scroll late: behind the screen that was opened meanwhile everything stands at 0.
        onScroll={(scroll) => scroll.nativeEvent.layoutMeasurement.height > 0 && onScroll?.(scroll)}
      />
    )}
    {...props}
  />
);
