import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';

/** Draws the application. The function keeps its modules from running before they are needed. */
export function startApplication(root: () => ComponentType) {
  registerRootComponent(root());
}
