import { createStack } from './createStack';
import { ForgotPasswordScreen } from './login/ForgotPasswordScreen';
import { LoginScreen } from './login/LoginScreen';
import type { AuthRoutes } from './routes';

/** The signed-out application. */
export const AuthStackNavigator = createStack<AuthRoutes>({ LoginScreen, ForgotPasswordScreen }, 'card');
