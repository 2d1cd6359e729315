/*
 * Draws a request as a card: the person on top, then type and status, the details, the attached
 * files and whatever actions the list passes in. The card holds no state and fetches nothing; the
 * request's fields arrive as props beside the list's own options. RequestDetails picks the middle
 * part by type, while besideName puts a short fact next to the name. Pressing the person may open
 * their profile.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import type { RequestRecord } from '@/api/records';
import { FileLinks } from '@/components/attachments/FileLinks';
import { Card } from '@/components/looks/Card';
import { StatusChip } from '@/components/looks/StatusChip';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { openAbove } from '@/components/navigate';
import { PersonRow } from '@/components/people/PersonRow';
import { EDIT_ATTENDANCE, OVERTIME } from '@/foundation/requests';
import { withoutGaps } from '@/foundation/withoutGaps';
import { RequestDetails } from './RequestDetails';
import { shownDay, typeText } from './requestTexts';
import { ViewCommentBtn } from './ViewCommentBtn';

type RequestCardProps = RequestRecord & {
  /** In the list of one's own requests: one's own name leads nowhere. */
  isSelf?: boolean;
  /** Opens the comments; without it the card has no button for them. */
  handelViewComments?: () => void;
  /** What can be done with the request, at the bottom of the card. */
  actions?: ReactNode;
};

/**
 * Every field may be lacking, the id included, so the card has to draw a person of whom little is
 * known.
 */
interface Requester {
  id: string | null;
  name?: string | null;
  position?: { name?: string | null } | null;
  profile_picture?: { path?: string | null } | null;
}

/** Whoever only decides may not be told more than the request itself says: that it is one of flexible hours. */
function openProfile({ id, ...shown }: Requester, { __typename }: Pick<RequestRecord, '__typename'>) {
  // Derived from the kind of record, not from the person: a FlexRequest gives Flex, everything
  // else Fixed.
  const work_day_type = __typename === 'FlexRequest' ? 'Flex' : 'Fixed';
  // Without an id nothing opens. The spread comes first, so the fields named after it win over
  // equal ones in what was shown.
  if (id) openAbove('EmpProfile', { ...shown, work_day_type, isEmp: true, id });
}

/** One request in any list of them. */
export function RequestCard({ isSelf = false, handelViewComments, actions, ...request }: RequestCardProps) {
  const { t } = useTranslation();
  // May be missing altogether; PersonRow then gets an empty person, and the row cannot be pressed.
  const user: Requester | null | undefined = request.employee?.user;

  return (
    <Card>
      <PersonRow
        person={user ?? {}}
        detail={user?.position?.name}
        hidesInitials={isSelf}
        onPress={user?.id && !isSelf ? () => openProfile(user, request) : undefined}
        end={
          <>
            <UserText style={styles.aside}>{besideName(request)}</UserText>
            {handelViewComments && (
              <ViewCommentBtn
                isSelf={isSelf}
                number_of_comments={request.number_of_comments}
                onPress={handelViewComments}
              />
            )}
          </>
        }
      />
      <View style={styles.row}>
        <Text style={styles.type}>{typeText(request, t)}</Text>
        {request.status && <StatusChip status={request.status} />}
      </View>
      <RequestDetails request={request} />
      <FileLinks files={withoutGaps(request.documents).map(({ file }) => file)} />
      {actions}
    </Card>
  );
}

/**
 * Fills in what the details below leave out: those of overtime show its days but not its length,
 * and those of an attendance edit show the day type but not the day. Other types get an empty
 * string.
 */
function besideName({ requestType, payable_interval_in_time, req_day }: RequestRecord) {
  if (requestType?.id === OVERTIME) return payable_interval_in_time;
  return requestType?.id === EDIT_ATTENDANCE ? shownDay(req_day) : '';
}

/**
 * The row wraps, so a status chip that finds no room beside a long type moves below it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
  type: { flexShrink: 1, ...typeface('medium', 14, colors.dark), textTransform: 'capitalize' },
  aside: { flexShrink: 1, ...typeface('regular', 13, colors.text) },
});
