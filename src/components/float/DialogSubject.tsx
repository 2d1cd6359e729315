import { createContext, type ReactNode, useContext, useLayoutEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface Subject {
  /** By which screen readers find it. */
  id?: string;
  setDrawn: (isDrawn: boolean) => void;
}

/** The dialog around it must know whether there is one. */
export const SubjectOfDialog = createContext<Subject>({ setDrawn: () => {} });

interface DialogSubjectProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Whom a dialog is about, and which day: it is heard with its title. */
export function DialogSubject({ children, style }: DialogSubjectProps) {
  const { id, setDrawn } = useContext(SubjectOfDialog);

  useLayoutEffect(() => {
    setDrawn(true);
    return () => setDrawn(false);
  }, [setDrawn]);

  return (
    <View id={id} style={style}>
      {children}
    </View>
  );
}
