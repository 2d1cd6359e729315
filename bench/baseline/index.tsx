import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import UploadHttpLink from 'apollo-upload-client/UploadHttpLink.mjs';
import dayjs from 'dayjs';
import { registerRootComponent } from 'expo';
import { LinearGradient } from 'expo-linear-gradient';
import i18next from 'i18next';
import { initReactI18next } from 'react-i18next/initReactI18next';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg from 'react-native-svg';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { persistReducer } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';
import * as effects from 'typed-redux-saga';

const workers = createSagaMiddleware();
const store = createStore((state: object = {}) => state, applyMiddleware(workers));
workers.run(function* idle() {});
i18next.use(initReactI18next).init({ lng: 'en', resources: { en: {} } });

const client = new ApolloClient({
  cache: new InMemoryCache(),
  link: ApolloLink.from([new UploadHttpLink({ uri: () => '/graphql' })]),
});

const { Navigator, Screen } = createNativeStackNavigator();

// Named, so that the bundler keeps what the application uses as well.
const alsoLoaded = [client, Svg, LinearGradient, dayjs, persistReducer, effects.put];

const OneText = () => <Text>{`Ready ${alsoLoaded.length}`}</Text>;

registerRootComponent(() => (
  <Provider store={store}>
    <SafeAreaProvider>
      <NavigationContainer>
        <Navigator>
          <Screen name="text" component={OneText} />
        </Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  </Provider>
));
