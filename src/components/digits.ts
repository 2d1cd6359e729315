/** The zeros of the other scripts that people's keyboards write; each script's digits follow its zero in order. */
const zeros = [...'٠۰०০'].map((zero) => zero.charCodeAt(0));

/** The same text with its digits in Latin form, as the service reads them. */
export function latinDigits(text: string) {
  return text.replace(/\D/g, (sign) => {
    const code = sign.charCodeAt(0);
    const zero = zeros.find((first) => code >= first && code < first + 10);
    return zero === undefined ? sign : String(code - zero);
  });
}

const numberKeyboards = ['decimal-pad', 'number-pad', 'numeric'];

/** What was typed into a field; a number comes as the service reads it, with Latin digits and a point. */
export const typedText = (text: string, keyboard: string | undefined) =>
  numberKeyboards.includes(keyboard ?? '') ? latinDigits(text).replace(/[٫,]/g, '.') : text;
