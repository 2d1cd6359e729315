import { useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { subscribeToPreparing } from '@/platform/preparing';
import { showAlertAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { Glyph } from '../looks/Glyph';
import { colors } from '../looks/styles';
import { Press } from '../press/Press';
import { Avatar, type Portrayed } from './Avatar';
import { isOwnPictureComing } from './comingPicture';

interface OwnPictureProps {
  person: Portrayed;
  size?: number;
  /** A small plus says that it can be changed. */
  hasBadge?: boolean;
}

/**
 * The user's own picture, which opens the dialog that changes it. While a new one is on its way no other can be chosen: it could
 * arrive first.
 */
export function OwnPicture({ person, size, hasBadge = false }: OwnPictureProps) {
  const dispatch = useAppDispatch();
  const isSending = useAppSelector(({ user }) => user.updateProfileImageAttempt);
  const isComing = useSyncExternalStore(subscribeToPreparing, isOwnPictureComing);
  const isBusy = isComing || isSending;

  return (
    <Press label="Update your profile image" isBusy={isBusy} onPress={() => dispatch(showAlertAction())}>
      <Avatar person={person} size={size} />
      {isBusy && <ActivityIndicator color={colors.busy} style={[StyleSheet.absoluteFill, styles.busy]} />}
      {hasBadge && !isBusy && (
        <View style={styles.badge}>
          <Glyph name="plus" size={12} color="#fff" strokeWidth={3} />
        </View>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  busy: { borderRadius: 999, backgroundColor: 'rgba(255, 255, 255, 0.7)' },
  badge: {
    position: 'absolute',
    bottom: -2,
    end: -2,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: colors.card,
    backgroundColor: colors.dark,
  },
});
