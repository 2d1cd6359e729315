import { SignInIcon, SignOut } from './attendance';
import { mirrored } from './mirrored';

// They point into the line and out of it, whichever way it runs.
export const SignInArrow = mirrored(SignInIcon);
export const SignOutArrow = mirrored(SignOut);
