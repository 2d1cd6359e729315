/** Shown while the application isn't ready: the picture that the page itself begins with (`public/index.html`). */
export const SplashScreen = () => (
  <svg className="splash" aria-hidden>
    <use href="#splash" />
  </svg>
);
