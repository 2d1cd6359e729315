import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '../../../components/Buttons';
import { colors } from '../../../components/styles';
import { EDIT_ATTENDANCE, OVERTIME } from '../../../foundation/requests';
import type { RequestRecord } from '../../../navigation/routes';
import { isLayoutRightToLeft } from '../../../platform/direction';
import { useAppSelector } from '../../../state/hooks';
import { decisionsOn } from './decisions';
import type { useDeciding } from './useDeciding';

interface InboundRequestsActionProps {
  request: RequestRecord;
  deciding: ReturnType<typeof useDeciding>;
  /** The list is being fetched: what the card shows may have changed. */
  refetchLoading: boolean;
  style?: StyleProp<ViewStyle>;
}

const reviewedTypes = [EDIT_ATTENDANCE, OVERTIME];

/** What the user can decide about a request, at the bottom of its card. */
export function InboundRequestsAction({
  request,
  deciding,
  refetchLoading,
  style,
}: InboundRequestsActionProps) {
  const user = useAppSelector(({ auth }) => auth.userProfile);
  const { mayDecide, mayCancel } = decisionsOn(request, user);
  const isRejecting = deciding.isRejecting(request);
  const isAccepting = deciding.isAccepting(request);
  const isLocked = refetchLoading || isRejecting || isAccepting;

  if (!mayDecide && !mayCancel) return null;

  return (
    <View style={[styles.actions, style]}>
      {mayDecide && (
        <View style={styles.row}>
          <Button
            title="reject"
            backgroundColor={colors.dangerTint}
            color={colors.danger}
            loading={isRejecting}
            disabled={isLocked}
            onPress={() => void deciding.reject(request)}
            style={styles.share}
          />
          <Button
            title={reviewedTypes.includes(request.requestType?.id ?? '') ? 'review' : 'approve'}
            loading={isAccepting}
            disabled={isLocked}
            onPress={() => deciding.review(request)}
            style={styles.share}
          />
        </View>
      )}
      {mayCancel && (
        <Button
          title="cancel"
          backgroundColor={colors.track}
          loading={deciding.isCancelling(request)}
          disabled={refetchLoading}
          onPress={() => void deciding.cancel(request)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { gap: 12 },
  // Who decides many requests in a row presses by place: "reject" stays on the left in every language.
  row: { flexDirection: isLayoutRightToLeft() ? 'row-reverse' : 'row', flexWrap: 'wrap', gap: 10 },
  share: { flex: 1, minWidth: 80 },
});
