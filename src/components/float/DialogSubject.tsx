import { createContext, type ReactNode, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** The id by which screen readers find it. */
export const SubjectId = createContext<string | undefined>(undefined);

interface DialogSubjectProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Whom a dialog is about, and which day: it is heard with its title. */
export const DialogSubject = ({ children, style }: DialogSubjectProps) => (
  <View id={useContext(SubjectId)} style={style}>
    {children}
  </View>
);
