import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import { Popover } from '@/components/float/Popover';
import * as Flag from '@/components/icons/flags';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';
import { Languages } from '@/foundation/constants';
import { updateUserLocaleAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { GlobeIcon } from './icons';

type LanguageCode = (typeof Languages)[number]['code'];

const flags: Record<LanguageCode, ReactNode> = {
  'en-US': <Flag.USFlag />,
  'ar-EG': <Flag.EgyptFlag />,
  'ur-PK': <Flag.PakistanFlag />,
  'bn-BD': <Flag.BangladeshFlag />,
  'hi-IN': <Flag.IndianFlag />,
};

/** Chooses the user's language. The application follows once the service has confirmed it. */
export function LanguagePopover() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ auth }) => auth.userProfile.id ?? '');
  const isChanging = useAppSelector(({ user }) => user.updateLocaleLoading);

  return (
    <Popover
      trigger={
        <>
          <Text style={styles.word}>{t('language')}</Text>
          {isChanging ? <ActivityIndicator size={15} color={colors.busy} /> : <GlobeIcon />}
        </>
      }
      label="language"
      isBusy={isChanging}
      triggerStyle={styles.pill}
      style={styles.list}
    >
      {(close) =>
        Languages.map(({ code, name }) => (
          <Press
            key={code}
            onPress={() => {
              close();
              dispatch(updateUserLocaleAction(userId, code));
            }}
            look="darkens"
            style={styles.row}
          >
            {flags[code]}
            <Text style={styles.name}>{name}</Text>
          </Press>
        ))
      }
    </Popover>
  );
}

const styles = StyleSheet.create({
  pill: {
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 15,
    backgroundColor: colors.card,
  },
  word: { ...typeface('regular', 12, colors.text), textTransform: 'capitalize' },
  list: { padding: 6 },
  row: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
  },
  name: typeface('semiBold', 15, colors.dark),
});
