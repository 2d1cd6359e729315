import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { PromptCard } from '@/components/float/PromptCard';
import type { IconProps } from '@/components/icons/Icon';
import { Question, Warning } from '@/components/icons/signs';
import { textKey } from '@/foundation/i18n';
import { showAlert } from '@/platform/alert';
import {
  checkInLocationVerfication,
  checkOutLocationVerfication,
  hideDoYouWantToCheckInAlert,
  hidePleaseCheckOutAlert,
} from '@/state/actions/checkIns';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isFlexible } from '@/state/profileFacts';
import { usePlaceCheck } from '../usePlaceCheck';

/** Offers a check-in after signing in to a shift, or clocking in. */
export function DoYouWantCheckInAlert() {
  const dispatch = useAppDispatch();
  const checkPlace = usePlaceCheck();
  return (
    <SignPrompt
      Icon={Question}
      question={textKey('Would You Like To Check in too?')}
      onNo={() => dispatch(hideDoYouWantToCheckInAlert())}
      onYes={() => checkPlace(checkInLocationVerfication)}
    />
  );
}

/** Stands before a sign-out or clock-out that stopped at an open check-in; it goes on after the check-out. */
export function PleaseCheckOutBeforeSigningOut() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const checkPlace = usePlaceCheck();
  const isFlex = useAppSelector(({ auth }) => isFlexible(auth.userProfile));

  /** Who doesn't check out isn't signed out either, and may be on the way home. */
  function stay() {
    dispatch(hidePleaseCheckOutAlert());
    showAlert(t(isFlex ? 'You are still clocked in' : 'You are still signed in'));
  }

  return (
    <SignPrompt
      Icon={Warning}
      question={
        isFlex
          ? textKey('Would You Like To Check Out Before Clocking Out?')
          : textKey('Would You Like To Check Out Before Signing Out?')
      }
      onNo={stay}
      onYes={() =>
        checkPlace((lng, lat, isAuthFlex) =>
          checkOutLocationVerfication(lng, lat, 'cameFromPleaseCheckOutBeforeAlert', isAuthFlex),
        )
      }
    />
  );
}

interface SignPromptProps {
  Icon: (props: IconProps) => ReactNode;
  question: string;
  onNo: () => void;
  /** Has the position checked; what the service answers closes the prompt. */
  onYes: () => Promise<void>;
}

function SignPrompt({ Icon, question, onNo, onYes }: SignPromptProps) {
  const { t } = useTranslation();
  const isChecking = useAppSelector(({ user }) => user.isCheckInOutLocationVerficationLoading);

  return (
    <PromptCard
      Icon={Icon}
      question={t(question)}
      no={textKey('No')}
      yes={textKey('Yes')}
      onNo={onNo}
      onYes={onYes}
      loading={isChecking}
    />
  );
}
