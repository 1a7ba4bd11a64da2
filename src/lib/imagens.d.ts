/** Pictures that ship with the app. */
declare module '*.webp' {
  const fonte: number;
  export default fonte;
}
