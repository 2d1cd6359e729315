import createDOMProps from 'react-native-web/dist/modules/createDOMProps';

/**
 * What React Native's controls are in a browser, with one difference: a button that can't be pressed says so by `aria-disabled`
 * alone. By `disabled` the browser would take the focus from it, and whoever pressed it by a key would have to begin anew.
 */
export default function domProps(...given: Parameters<typeof createDOMProps>) {
  const { disabled, ...props } = createDOMProps(...given);
  return given[0] === 'button' ? props : { ...props, disabled };
}
