/** A picture as the runtime's `Image` takes it. */
declare module '*.png' {
  const picture: import('react-native').ImageSourcePropType;
  export default picture;
}
