let tell = () => {};

/** Resolves once the picture is gone that stands there while the application starts. */
export const launched = new Promise<void>((resolve) => {
  tell = resolve;
});

export const tellLaunched = () => tell();
