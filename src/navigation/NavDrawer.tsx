import { ApolloProvider } from '@apollo/client/react';
import { client } from '../api/client';
import { Overlays } from './overlays';
import { TabNavigator } from './TabNavigator';

/** The signed-in application. */
export function NavDrawer() {
  return (
    <ApolloProvider client={client}>
      <TabNavigator />
      <Overlays />
    </ApolloProvider>
  );
}
