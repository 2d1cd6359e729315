import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { colors } from '@/components/looks/styles';
import { navigation } from '@/components/navigate';
import { DateLocale } from '@/foundation/drawnDates';
import { firstTexts } from '@/foundation/i18n';
import { isLayoutRightToLeft } from '@/platform/direction';
import { setUpPush } from '@/platform/push';
import { useAppSelector } from '@/state/hooks';
import { AuthStackNavigator } from './AuthStackNavigator';
import { attendance } from './features';
import { links } from './links';
import { LoginScreen } from './login/LoginScreen';
import { orientation } from './orientation';
import { reportRoute } from './routeEvents';
import type { RootRoutes } from './routes';
import { Script } from './Script';
import { SplashScreen } from './SplashScreen';
import { screen } from './screen';
import { useLanguage } from './useLanguage';

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.screen } };

const Root = createNativeStackNavigator<RootRoutes>();

// Whoever is signed out never loads the signed-in application.
const signedIn = new Script(() => import('./NavDrawer'));
const NavDrawer = screen(signedIn, 'NavDrawer');

/** What most people see first once they are signed in. On a weak line the login's own texts go before. */
async function loadFirstScreens() {
  await firstTexts;
  // A failure shows when they are opened.
  await Promise.all([signedIn.load(), attendance.load()]).catch(() => {});
}

/** The top of the navigation: its one screen follows from who is signed in. */
export function RootNavigationContainer() {
  const token = useAppSelector(({ auth }) => auth.token);
  const user = useAppSelector(({ auth }) => auth.userProfile);
  const { restarting, dates } = useLanguage(user.locale);

  useEffect(() => {
    setUpPush().catch((error) => console.warn('Notifications are not set up:', error));
  }, []);

  useEffect(() => {
    // After the login form, so that whoever types finds them there.
    setTimeout(loadFirstScreens);
  }, []);

  if (restarting) return <SplashScreen />;

  return (
    <DateLocale value={dates}>
      <NavigationContainer
        // Begins anew with each account, whose screens are no other's to go back to.
        key={token ? user.id : ''}
        ref={navigation}
        theme={theme}
        linking={links}
        direction={isLayoutRightToLeft() ? 'rtl' : 'ltr'}
        // The page keeps the application's name: route names are no texts for people.
        documentTitle={{ enabled: false }}
        onReady={reportRoute}
        onStateChange={reportRoute}
      >
        <Root.Navigator screenOptions={{ headerShown: false, orientation }}>
          {!token ? (
            <Root.Screen name="AuthStack" component={AuthStackNavigator} />
          ) : user.has_temporary_password ? (
            <Root.Screen
              name="tempAuthStack"
              component={LoginScreen}
              initialParams={{ tempPassword: true, user }}
            />
          ) : (
            <Root.Screen name="MainStack" component={NavDrawer} />
          )}
        </Root.Navigator>
      </NavigationContainer>
    </DateLocale>
  );
}
