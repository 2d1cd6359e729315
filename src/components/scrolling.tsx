import type { ComponentProps, Ref } from 'react';
import { ScrollView as PlainScroller } from 'react-native';

// Whatever scrolls is the ScrollView below or the FlatList of lists/. While the keyboard is up, phones would give the first press to the keyboard alone: the
// control that was meant would not notice it.

export const pressesCount = { keyboardShouldPersistTaps: 'handled' } as const;

/** What a `ref` of a ScrollView holds. */
export type Scroller = PlainScroller;

interface ScrollViewProps extends ComponentProps<typeof PlainScroller> {
  ref?: Ref<Scroller>;
}

export const ScrollView = (props: ScrollViewProps) => <PlainScroller {...pressesCount} {...props} />;
