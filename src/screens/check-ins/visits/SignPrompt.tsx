import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AcceptButton, CancelButton } from '../../../components/Buttons';
import type { IconProps } from '../../../components/icons/Icon';
import { Overlay } from '../../../components/Overlay';
import { textKey } from '../../../foundation/i18n';
import {
  checkInLocationVerfication,
  checkOutLocationVerfication,
  hideDoYouWantToCheckInAlert,
  hidePleaseCheckOutAlert,
} from '../../../state/actions';
import { useAppDispatch, useAppSelector } from '../../../state/hooks';
import { Exclamation, Question } from '../icons';
import { usePositionStep } from '../position';
import { Notice } from './Notice';

/** Offers a check-in after signing in to a shift, or clocking in. */
export function DoYouWantCheckInAlert() {
  const dispatch = useAppDispatch();
  const isFlex = useIsFlex();
  return (
    <SignPrompt
      Icon={Question}
      question={textKey('Would You Like To Check in too?')}
      onNo={() => dispatch(hideDoYouWantToCheckInAlert())}
      onYes={(lng, lat) => dispatch(checkInLocationVerfication(lng, lat, isFlex))}
    />
  );
}

/** Stands before a sign-out or clock-out that stopped at an open check-in; it goes on after the check-out. */
export function PleaseCheckOutBeforeSigningOut() {
  const dispatch = useAppDispatch();
  const isFlex = useIsFlex();
  return (
    <SignPrompt
      Icon={Exclamation}
      question={
        isFlex
          ? textKey('Would You Like To Check Out Before Clocking Out?')
          : textKey('Would You Like To Check Out Before Signing Out?')
      }
      onNo={() => dispatch(hidePleaseCheckOutAlert())}
      onYes={(lng, lat) =>
        dispatch(checkOutLocationVerfication(lng, lat, 'cameFromPleaseCheckOutBeforeAlert', isFlex))
      }
    />
  );
}

const useIsFlex = () => useAppSelector(({ auth }) => auth.userProfile.work_day_type === 'Flex');

interface SignPromptProps {
  Icon: (props: IconProps) => ReactNode;
  question: string;
  onNo: () => void;
  /** Has the position checked; what the service answers closes the prompt. */
  onYes: (lng: number, lat: number) => void;
}

function SignPrompt({ Icon, question, onNo, onYes }: SignPromptProps) {
  const { t } = useTranslation();
  const isChecking = useAppSelector(({ user }) => user.isCheckInOutLocationVerficationLoading);
  const withPosition = usePositionStep();

  const handleCheckInOutLocationVerfication = () =>
    withPosition((position) => {
      if (position) onYes(position.coords.longitude, position.coords.latitude);
    });

  return (
    <Overlay label={t(question)} style={styles.panel}>
      <Notice Icon={Icon} msg={question} />
      <View style={styles.buttons}>
        <CancelButton title="No" onPress={onNo} />
        <AcceptButton title="Yes" onPress={handleCheckInOutLocationVerfication} loading={isChecking} />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 20 },
  buttons: { flexDirection: 'row', gap: 12 },
});
