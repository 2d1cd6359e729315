/*
 * Draws one assigned asset: its name, a line with type, make and serial number, and a note where
 * there is one.
 */
import { StyleSheet, View } from 'react-native';
import type { GET_MY_ASSIGNED_ASSETS } from '@/api/documents/workplace-services';
import type { ResultOf } from '@/api/graphql';
import { Card } from '@/components/looks/Card';
import { colors, sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';

/**
 * The card takes the fields of such an entry as its props, so the list can spread an entry into
 * it.
 */
type AssignedAsset = NonNullable<
  NonNullable<NonNullable<ResultOf<typeof GET_MY_ASSIGNED_ASSETS>['viewMyAssignItems']>['data']>[number]
>;

/** A thing that the company has handed to the user. */
export function AssetsCard({ asset, serial_number, note }: AssignedAsset) {
  // Missing parts are dropped before joining, so no stray space or dash is left. Brand 'X' and
  // model '5' give 'X 5', and with the type 'Laptop' the line reads 'Laptop - X 5'; with neither
  // brand nor model it is just 'Laptop'.
  const make = [asset?.brand, asset?.model].filter(Boolean).join(' ');
  return (
    <Card>
      <UserText style={sharedStyles.headerSemiBold}>{asset?.name ?? '--'}</UserText>
      <View style={styles.line}>
        <UserText style={[sharedStyles.value, styles.make]}>
          {[asset?.assetType?.name, make].filter(Boolean).join(' - ')}
        </UserText>
        <UserText style={sharedStyles.value}>{serial_number}</UserText>
      </View>
      {note && <UserText style={[sharedStyles.value, styles.note]}>{note}</UserText>}
    </Card>
  );
}

/**
 * The make shrinks and the line may wrap, which leaves room for a long serial number.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  make: { flexShrink: 1 },
  note: { paddingTop: 10, borderTopWidth: 1, borderTopColor: colors.fieldBorder },
});
