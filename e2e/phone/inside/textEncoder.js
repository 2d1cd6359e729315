// Runs inside the phone's script engine, which brings this class along.
(encoder) =>
  class TextEncoder {
    encode(text) {
      return new Uint8Array(encoder.encode(text));
    }
  };
