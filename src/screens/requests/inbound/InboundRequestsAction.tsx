import { StyleSheet, View } from 'react-native';
import type { RequestRecord } from '@/api/records';
import { colors } from '@/components/looks/styles';
import { Button } from '@/components/press/Buttons';
import { DecisionButtons, OthersDecide } from '@/components/press/DecisionButtons';
import { textKey } from '@/foundation/i18n';
import { EDIT_ATTENDANCE, OVERTIME } from '@/foundation/requests';
import { useAppSelector } from '@/state/hooks';
import { decisionsOn } from './decisions';
import type { useDeciding } from './useDeciding';

interface InboundRequestsActionProps {
  request: RequestRecord;
  deciding: ReturnType<typeof useDeciding>;
  /** The list is being fetched: what the card shows may have changed. */
  refetchLoading: boolean;
}

const reviewedTypes = [EDIT_ATTENDANCE, OVERTIME];

/** What the user can decide about a request, at the bottom of its card. */
export function InboundRequestsAction({ request, deciding, refetchLoading }: InboundRequestsActionProps) {
  const user = useAppSelector(({ auth }) => auth.userProfile);
  const { mayDecide, isWaiting, mayCancel } = decisionsOn(request, user);

  if (!mayDecide && !mayCancel) return isWaiting ? <OthersDecide /> : null;

  return (
    <View style={styles.actions}>
      {mayDecide && (
        <DecisionButtons
          accept={reviewedTypes.includes(request.requestType?.id ?? '') ? textKey('review') : undefined}
          isRejecting={deciding.isRejecting(request)}
          isAccepting={deciding.isAccepting(request)}
          disabled={refetchLoading}
          onReject={() => void deciding.reject(request)}
          onAccept={() => deciding.review(request)}
        />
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

const styles = StyleSheet.create({ actions: { gap: 12 } });
