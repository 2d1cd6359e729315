import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { Failure } from '@/components/answers/Failure';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useLasting } from '@/components/hooks/general';
import { useAfterWork } from '@/components/hooks/useAfterWork';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { BackButton } from '@/components/press/BackButton';
import { fetchCheckInsOutAction } from '@/state/actions/checkIns';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isFlexible } from '@/state/profileFacts';
import { NoCheckIns } from '../NoCheckIns';
import { CheckInCards } from './CheckInCards';
import { SignInCardForCheckIns, SignOutCardForCheckIns } from './SignCards';
import { VisitButton } from './VisitButton';

/** Today's check-ins between the sign-in and the sign-out, and the button for the next one. */
export function CheckInsScreen() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const today = useAppSelector(({ user }) => user.checkInOutsInfo);
  const isKnown = useAppSelector(({ user }) => user.isCheckInDayKnown);
  const isLoading = useAppSelector(({ user }) => user.isFetchCheckInOutsLoading);
  const isSlow = useLasting(isLoading);
  const isAuthFlex = useAppSelector(({ auth }) => isFlexible(auth.userProfile));
  const { checkIns } = today;
  const isSignedIn = Boolean(isAuthFlex ? today.clock_in_time : today.sign_in_time);
  const isSignedOut = Boolean(isAuthFlex ? today.clock_out_time : today.sign_out_time);

  const handleFetchCheckInOuts = () => void dispatch(fetchCheckInsOutAction());
  useOnReturn(handleFetchCheckInOuts);
  useAfterWork(() => dispatch(fetchCheckInsOutAction({ isQuiet: true })));

  return (
    <Screen
      header={
        <>
          <MainHeader title="Check-ins" leftButton={<BackButton />} />
          <VisitButton isSignedIn={isSignedIn} />
        </>
      }
      scrolls
      busy={isSlow}
      onRefresh={handleFetchCheckInOuts}
    >
      {isSignedIn && (
        <>
          <Text style={[sharedStyles.value, styles.label]}>
            {isAuthFlex ? t('clock in short') : t('Sign In')}
          </Text>
          <SignInCardForCheckIns isAuthFlex={isAuthFlex} data={today} />
        </>
      )}
      {isKnown && <CheckInCards checkIns={checkIns} />}
      {isSignedOut && (
        <>
          <Text style={[sharedStyles.value, styles.label]}>{t('Sign Out')}</Text>
          <SignOutCardForCheckIns isAuthFlex={isAuthFlex} data={today} />
        </>
      )}
      {isKnown === false && !isLoading && <Failure onRetry={handleFetchCheckInOuts} />}
      {isKnown && !isSignedIn && checkIns.length === 0 && (
        <NoCheckIns
          above={[t('You need to'), t('sign in before check in')]}
          below={[t('Start with the'), t('first check in after sign in')]}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ label: { marginStart: 63, marginBottom: 6, ...typeface('regular', 13) } });
