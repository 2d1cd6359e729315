import { registerRootComponent } from 'expo';
import { App } from './src/navigation/App';
import { applyDirection } from './src/platform/direction';

applyDirection();
registerRootComponent(App);
