import { App } from './src/navigation/App';
import { applyDirection } from './src/platform/direction';
import { startApplication } from './src/platform/start';

applyDirection();
startApplication(() => App);
