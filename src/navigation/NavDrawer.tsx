import { ApolloProvider } from '@apollo/client/react';
import { client } from '@/api/client';
import { AboveScreensHost } from '@/components/float/AboveScreens';
import '@/state/signedIn';
import { Overlays } from './overlays';
import { TabNavigator } from './TabNavigator';

/** The signed-in application. */
export function NavDrawer() {
  return (
    <ApolloProvider client={client}>
      <TabNavigator />
      <Overlays />
      <AboveScreensHost />
    </ApolloProvider>
  );
}
