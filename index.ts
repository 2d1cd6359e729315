/*
 * Starts the application, handing over its root component through a function.
 */
import { App } from './src/navigation/App';
import { startApplication } from './src/platform/start';

startApplication(() => App);
