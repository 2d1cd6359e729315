import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { fetchEmployeeDirectoryGql } from '@/api/documents/employees';
import type { ResultOf, VariablesOf } from '@/api/graphql';
import { Card } from '@/components/looks/Card';
import { Glyph, type GlyphName } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { callPhone, writeMail } from '@/components/people/contact';
import { EmployeeRow } from '@/components/people/EmployeeRow';
import { Button } from '@/components/press/Buttons';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { followUserAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

type Page = NonNullable<ResultOf<typeof fetchEmployeeDirectoryGql>['employees_directory']>;
type DirectoryEntry = NonNullable<NonNullable<Page['data']>[number]>;

interface EmployeeDirectoryCardProps extends DirectoryEntry {
  /** What was asked for the page on which they stand. */
  at: VariablesOf<typeof fetchEmployeeDirectoryGql>;
}

/** Somebody of the company, and the ways to reach them that the user may use. */
export function EmployeeDirectoryCard({
  id,
  img_path,
  phone,
  email,
  at,
  ...person
}: EmployeeDirectoryCardProps) {
  const name = person.name ?? undefined;
  return (
    <Card style={styles.card}>
      <EmployeeRow employee={{ ...person, profile_picture: img_path }} from_home={person.from_home} />
      <View style={styles.pills}>
        <HasPrivileges reqireMain={[PRIVILEGES.WATCH_OTHER_EMPLOYEES]} allowBP>
          {id && <FollowPill id={id} name={name} watched_by={person.watched_by} at={at} />}
        </HasPrivileges>
        <HasPrivileges reqireMain={[PRIVILEGES.VIEW_EMPLOYEE_PHONE_NUMBERS]} allowBP>
          {phone && <Pill title="call" about={name} sign="phone" onPress={() => callPhone(phone)} />}
        </HasPrivileges>
        <HasPrivileges reqireMain={[PRIVILEGES.VIEW_EMPLOYEE_EMAILS]} allowBP>
          {email && <Pill title="mail" about={name} sign="envelope" onPress={() => writeMail(email)} />}
        </HasPrivileges>
      </View>
    </Card>
  );
}

interface FollowPillProps extends Pick<EmployeeDirectoryCardProps, 'watched_by' | 'at'> {
  id: string;
  name?: string;
}

function FollowPill({ id, name, watched_by, at }: FollowPillProps) {
  const dispatch = useAppDispatch();
  const ownId = useAppSelector(({ auth }) => auth.userProfile.id);
  const isSaving = useAppSelector(({ user }) => user.followUserLoading.includes(id));
  const isFollowed = watched_by?.some((follower) => follower?.id === ownId) ?? false;
  return (
    <Pill
      title={isFollowed ? 'unfollow' : 'follow'}
      about={name}
      sign={isFollowed ? 'eyeCrossed' : 'eye'}
      loading={isSaving}
      onPress={() => void dispatch(followUserAction(id, !isFollowed, at))}
    />
  );
}

interface PillProps {
  title: string;
  about?: string;
  sign: GlyphName;
  loading?: boolean;
  onPress: () => unknown;
}

const Pill = ({ sign, ...button }: PillProps): ReactNode => (
  <Button
    {...button}
    icon={<Glyph name={sign} size={17} />}
    backgroundColor={colors.track}
    style={styles.pill}
    titleStyle={styles.pillTitle}
  />
);

const styles = StyleSheet.create({
  card: { gap: 10, marginBottom: 10, paddingTop: 12, paddingBottom: 12 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: { minHeight: 40, paddingHorizontal: 14, borderRadius: 20 },
  pillTitle: typeface('regular', 13, colors.text),
});
