import { View, type ViewProps } from 'react-native';
import { isLayoutRightToLeft } from '@/platform/direction';

declare module 'react-native' {
  interface ViewProps {
    /** Browsers mirror start and end below this view by it; phones go by the layout in force. */
    dir?: 'ltr' | 'rtl';
    /** Browsers let nobody reach what it holds; phones take what isn't in view away by themselves. */
    inert?: boolean;
  }
}

/** What is drawn on its own (the application, each overlay) stands in one, so that start and end are right inside. */
export function DirectionRoot(props: ViewProps) {
  return <View dir={isLayoutRightToLeft() ? 'rtl' : 'ltr'} {...props} />;
}
