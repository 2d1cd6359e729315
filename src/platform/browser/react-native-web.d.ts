declare module 'react-native-web/dist/modules/createDOMProps' {
  export default function createDOMProps(
    elementType: string,
    ...given: unknown[]
  ): { disabled?: boolean; [name: string]: unknown };
}
