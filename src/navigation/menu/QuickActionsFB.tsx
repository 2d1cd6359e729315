import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { client } from '@/api/client';
import { reasonOf } from '@/api/errors';
import { graphql } from '@/api/graphql';
import { TAB_BAR_HEIGHT } from '@/components/frame/tabBarRoom';
import { colors } from '@/components/looks/styles';
import { openSmartRoster } from '@/components/navigate';
import { Press } from '@/components/press/Press';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { useAppSelector } from '@/state/hooks';
import { isSharedDevice } from '@/state/profileFacts';
import { CameraIcon, PlusIcon } from './icons';
import { QuickActionList } from './QuickActionList';
import { quickActionsFor } from './quickActions';

const canAddNewEmployeeQuery = graphql(`
  query canAddNewEmployee {
    profile {
      company {
        canAddNewEmployee
      }
    }
  }
`);

/** Whether the company may take on one more employee: no, until the service has said so. */
function useCanAddNewEmployee() {
  const [canAdd, setCanAdd] = useState(false);

  useEffect(() => {
    let isSignedIn = true;
    client.query({ query: canAddNewEmployeeQuery }).then(
      ({ data }) => setCanAdd(data?.profile?.company?.canAddNewEmployee ?? false),
      (error) => isSignedIn && showAlert(localizeFns('error'), reasonOf(error)),
    );
    return () => {
      isSignedIn = false;
    };
  }, []);

  return canAdd;
}

const SIZE = 52;
const BOTTOM = 49;
const MARGIN = 10;

/** The round button in the tab bar: the kiosk for a shared device, a list of things to create for everyone else. */
export function QuickActionsFB() {
  const user = useAppSelector(({ auth }) => auth.userProfile);
  const canAddNewEmployee = useCanAddNewEmployee();
  const [isOpen, setOpen] = useState(false);
  const isShared = isSharedDevice(user);

  return (
    <>
      {!isShared && <View style={styles.margin} />}
      <Press
        label={isShared ? 'Smart roster' : 'quick actions'}
        onPress={() => (isShared ? openSmartRoster() : setOpen(true))}
        look="darkens"
        style={styles.button}
      >
        {isShared ? <CameraIcon /> : <PlusIcon />}
      </Press>
      {isOpen && (
        <QuickActionList actions={quickActionsFor(user, canAddNewEmployee)} onClose={() => setOpen(false)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Takes the presses that just miss the "+": what they would meet below it may be done for good. The tabs keep theirs.
  margin: {
    position: 'absolute',
    zIndex: 3,
    bottom: TAB_BAR_HEIGHT,
    start: '50%',
    marginStart: -(SIZE / 2 + MARGIN),
    width: SIZE + 2 * MARGIN,
    height: BOTTOM + SIZE + MARGIN - TAB_BAR_HEIGHT,
    borderTopStartRadius: SIZE / 2 + MARGIN,
    borderTopEndRadius: SIZE / 2 + MARGIN,
  },
  button: {
    position: 'absolute',
    zIndex: 3,
    bottom: BOTTOM,
    start: '50%',
    marginStart: -SIZE / 2,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.fieldBorder,
    borderRadius: SIZE / 2,
    backgroundColor: colors.card,
  },
});
