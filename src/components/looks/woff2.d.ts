/** A font as browsers take it. */
declare module '*.woff2' {
  const file: number;
  export default file;
}
