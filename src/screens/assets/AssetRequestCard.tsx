/*
 * Draws one asset request with its type, status and description, and offers to cancel it while it
 * is pending. The press goes to the parent, which sends the cancellation and reports back through
 * isCancelling.
 */
import { StyleSheet, View } from 'react-native';
import type { GET_MY_ASSETS } from '@/api/documents/workplace-services';
import type { ResultOf } from '@/api/graphql';
import { Card } from '@/components/looks/Card';
import { StatusChip } from '@/components/looks/StatusChip';
import { colors, sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';
import { Button } from '@/components/press/Buttons';

/**
 * One entry of the answer's data, with null taken off at each level: the list, its data and the
 * entry itself.
 */
export type RequestedAsset = NonNullable<
  NonNullable<NonNullable<ResultOf<typeof GET_MY_ASSETS>['viewMyAssetRequests']>['data']>[number]
>;

interface AssetRequestCardProps {
  request: RequestedAsset;
  isCancelling: boolean;
  /**
   * Called on the press itself, without a question; asking first is up to the parent.
   */
  onCancel: () => void;
}

/** Something that the user has asked for. Until it is decided they can take that back. */
export function AssetRequestCard({ request, isCancelling, onCancel }: AssetRequestCardProps) {
  const { assetType, description, status } = request;
  // The status is compared in lower case, so 'Pending' and 'PENDING' both bring the button.
  // Without a status there is neither chip nor button.
  return (
    <Card>
      <View style={styles.line}>
        <UserText style={[sharedStyles.headerSemiBold, styles.name]}>{assetType?.name ?? '--'}</UserText>
        {status && <StatusChip status={status} />}
      </View>
      <UserText style={sharedStyles.value}>{description}</UserText>
      {status?.toLowerCase() === 'pending' && (
        <Button title="cancel" backgroundColor={colors.track} loading={isCancelling} onPress={onCancel} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 1 },
});
