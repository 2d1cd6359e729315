import { useState } from 'react';
import { GlyphButton } from '../press/GlyphButton';
import { IconField, type IconFieldProps } from './IconField';

type PasswordFieldProps = Omit<IconFieldProps, 'end' | 'secureTextEntry'>;

/** A masked text field whose eye shows what was typed. */
export function PasswordField(props: PasswordFieldProps) {
  const [isHidden, setHidden] = useState(true);

  const eye = (
    <GlyphButton
      name={isHidden ? 'eyeCrossed' : 'eye'}
      label={isHidden ? 'show password' : 'hide password'}
      onPress={() => setHidden(!isHidden)}
    />
  );

  return (
    <IconField
      icon="shield"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="current-password"
      {...props}
      secureTextEntry={isHidden}
      end={eye}
    />
  );
}
