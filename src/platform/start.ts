export { registerRootComponent as startApplication } from 'expo';
