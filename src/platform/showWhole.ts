import type { ScrollView, View } from 'react-native';

interface Scroller extends Pick<ScrollView, 'scrollTo' | 'getNativeScrollRef'> {
  /** React Native's types don't know of it. */
  getInnerViewRef?: () => View | null;
}

interface Stretch {
  top: number;
  end: number;
}

const stretchOf = (view: Pick<View, 'measureInWindow'>) =>
  new Promise<Stretch>((tell) =>
    view.measureInWindow((_x, y, _width, height) => tell({ top: y, end: y + height })),
  );

/**
 * Scrolls just so far that a view stands above what floats over the end of its scroller, which leaves `endRoom` free for it. The
 * focus stays where it is.
 */
export async function showWhole(view: View, scroller: Scroller | null | undefined, endRoom: number) {
  const [frame, content] = [scroller?.getNativeScrollRef(), scroller?.getInnerViewRef?.()];
  if (!frame || !content) return;
  const [own, room, whole] = await Promise.all([stretchOf(view), stretchOf(frame), stretchOf(content)]);
  const hidden = own.end + endRoom - room.end;
  if (hidden > 0) scroller?.scrollTo({ y: room.top - whole.top + hidden, animated: false });
}
