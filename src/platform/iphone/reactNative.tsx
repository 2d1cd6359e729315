import { Children, createElement, Fragment, useState } from 'react';
import {
  I18nManager,
  Text as PlainText,
  TextInput as PlainTextInput,
  Settings,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextProps,
  type TextStyle,
} from 'react-native';

// What the application's own files get as "react-native" on an iPhone (`metro.config.js`).
export * from 'react-native';

/**
 * Our faces have no Arabic letters. An iPhone with Urdu among its languages takes Nastaliq for them, which needs lines of two and a half
 * times the letters, and what reaches out of ours is cut off.
 */
const languages: unknown = Settings.get('AppleLanguages');
const isUrduRead = Array.isArray(languages) && languages.some((language) => /^ur\b/.test(String(language)));

const arabicWords = /([\u0600-\u06ff\ufb50-\ufdff][\s\u0600-\u06ff\ufb50-\ufdff]*)/;

/** The face of every iPhone that has Arabic letters for usual lines, as heavy as the one that a style names. */
function lowFace(style: StyleProp<TextStyle>) {
  const isHeavy = /Bold|Poppins-Medium/.test(StyleSheet.flatten(style)?.fontFamily ?? '');
  return { fontFamily: isHeavy ? 'GeezaPro-Bold' : 'GeezaPro' };
}

/** Digits and Latin letters stay in the face that the style names. */
function LowText({ children, ...text }: TextProps) {
  const face = lowFace(text.style);
  const drawn = (words: string) =>
    arabicWords.test(words) ? <PlainText style={face}>{words}</PlainText> : words;

  return (
    <PlainText {...text}>
      {Children.map(children, (child) =>
        typeof child === 'string'
          ? createElement(Fragment, null, ...child.split(arabicWords).map(drawn))
          : child,
      )}
    </PlainText>
  );
}

/** A field has one face for all that stands in it. One of several lines keeps its first: letters that are there would take no other. */
function LowTextInput({ style, ...field }: TextInputProps) {
  const isArabic = field.value ? arabicWords.test(field.value) : I18nManager.isRTL;
  const [wasArabic] = useState(isArabic);
  const isLow = field.multiline ? wasArabic : isArabic;
  return <PlainTextInput {...field} style={[style, isLow && lowFace(style)]} />;
}

export const Text = isUrduRead ? LowText : PlainText;
export const TextInput = isUrduRead
  ? Object.assign(LowTextInput, { State: PlainTextInput.State })
  : PlainTextInput;
