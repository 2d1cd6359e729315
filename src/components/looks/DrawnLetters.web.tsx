import { faceStyle } from './fonts';
import { colors } from './styles';

const drawing = '[data-letters]::before { content: attr(data-letters) }';

/** Letters that are a picture, not a text: a control that holds them isn't called by them. */
export const DrawnLetters = ({ letters, size }: { letters: string; size: number }) => (
  <>
    <style href="drawn-letters" precedence="low">
      {drawing}
    </style>
    <span
      data-letters={letters}
      style={{ ...faceStyle('semiBold'), fontSize: size, color: colors.accentText }}
    />
  </>
);
