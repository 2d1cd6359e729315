import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { client } from '../../api/client';
import { reasonOf } from '../../api/errors';
import { graphql } from '../../api/graphql';
import { fonts } from '../../components/fonts';
import { openTab } from '../../components/navigate';
import { Overlay } from '../../components/Overlay';
import { colors } from '../../components/styles';
import { showAlert } from '../../platform/alert';
import { platformName } from '../../platform/device';
import { textStart } from '../../platform/direction';
import { useAppSelector } from '../../state/hooks';
import { CameraIcon, PlusIcon } from './icons';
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

/** Whether the company may take on one more employee; no until the service has said so. */
function useCanAddNewEmployee() {
  const [canAdd, setCanAdd] = useState(false);

  useEffect(() => {
    client.query({ query: canAddNewEmployeeQuery }).then(
      ({ data }) => setCanAdd(data?.profile?.company?.canAddNewEmployee ?? false),
      (error) => showAlert('error', reasonOf(error)),
    );
  }, []);

  return canAdd;
}

/** The round button in the middle of the tab bar: the kiosk for a shared device, a list of shortcuts for everyone else. */
export function QuickActionsFB() {
  const { t } = useTranslation();
  const user = useAppSelector(({ auth }) => auth.userProfile);
  const canAddNewEmployee = useCanAddNewEmployee();
  const [isOpen, setOpen] = useState(false);
  const isOffice = user.user_type === 'Office';

  return (
    <>
      <Pressable
        role="button"
        aria-label={t(isOffice ? 'Smart roster' : 'quick actions')}
        onPress={() => (isOffice ? openTab('SmartRosterStack') : setOpen(true))}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        {isOffice ? <CameraIcon /> : <PlusIcon />}
      </Pressable>
      {isOpen && (
        <Overlay
          position="bottom"
          label={t('quick actions')}
          onBackdropPress={() => setOpen(false)}
          style={styles.panel}
        >
          <ScrollView>
            {quickActionsFor(user, canAddNewEmployee).map(({ label, icon, onPress }, index) => (
              <Pressable
                key={label}
                role="button"
                onPress={() => {
                  setOpen(false);
                  onPress();
                }}
                style={({ pressed }) => [styles.row, index > 0 && styles.ruled, pressed && styles.pressed]}
              >
                <View style={styles.icon}>{icon}</View>
                <Text style={styles.label}>{t(label)}</Text>
              </Pressable>
            ))}
          </ScrollView>
        </Overlay>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    zIndex: 3,
    bottom: 49,
    start: '50%',
    marginStart: -26,
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#d8dede',
    borderRadius: 26,
    backgroundColor: colors.card,
  },
  pressed: { backgroundColor: colors.track },
  panel: {
    width: '70%',
    maxWidth: 340,
    marginBottom: platformName === 'ios' ? 150 : 120,
    padding: 0,
    borderRadius: 10,
    borderTopStartRadius: 10,
    borderTopEndRadius: 10,
    overflow: 'hidden',
  },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14 },
  ruled: { borderTopWidth: 1, borderTopColor: '#E8E8E8' },
  icon: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: '#e9f6fc',
  },
  label: {
    flex: 1,
    fontFamily: fonts.regular,
    fontSize: 14,
    color: colors.dark,
    textAlign: textStart,
    textTransform: 'capitalize',
  },
});
