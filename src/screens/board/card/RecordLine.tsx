import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Clock, InfoCircle } from '@/components/icons/attendance';
import { SignInArrow, SignOutArrow } from '@/components/icons/signArrows';
import { Fact } from '@/components/looks/Fact';
import { StatusChip } from '@/components/looks/StatusChip';
import { colors } from '@/components/looks/styles';
import { GlyphButton } from '@/components/press/GlyphButton';
import { IconButton } from '@/components/press/IconButton';
import { Press } from '@/components/press/Press';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { shownEnd } from '@/foundation/shownDate';
import { timeText } from '@/foundation/time';
import { toggleSignInInfoModal } from '@/state/actions';
import { useAppDispatch } from '@/state/hooks';
import { type DayRecord, type OnBehalfSlot, subjectOf } from '../entry';
import { canSignIn, canSignOut } from './recordRules';

interface RecordLineProps {
  slot: OnBehalfSlot;
  isFlex: boolean;
  /** Whether what else may be done is shown; nothing where there is nothing else. */
  isExpanded: boolean | undefined;
  onToggle: () => void;
  onSignIn: () => void;
  onSignOut: () => void;
}

/** How one shift stands, with the button for its next step. */
export function RecordLine({ slot: record, isFlex, isExpanded, onToggle, ...steps }: RecordLineProps) {
  const dispatch = useAppDispatch();
  const { date } = record;
  const about = subjectOf(record);
  const isOpen = canSignIn(record, date);

  const showSignIn = () =>
    dispatch(
      toggleSignInInfoModal({
        isVisible: true,
        signIn: {
          ...record,
          sign_in_face: { path: record.sign_in_face_path },
          sign_out_face: { path: record.sign_out_face_path },
          sign_in_location: { name: record.sign_in_location_name },
          sign_out_location: { name: record.sign_out_location_name },
        },
      }),
    );

  return (
    <View style={styles.line}>
      {!isFlex && isOpen && (
        <StepButton label="sign in" about={about} ground={colors.tint} onPress={steps.onSignIn}>
          <SignInArrow size={18} color={colors.accentText} />
        </StepButton>
      )}
      {!isFlex && canSignOut(record, date) && (
        <StepButton label="sign out" about={about} ground={colors.dangerTint} onPress={steps.onSignOut}>
          <SignOutArrow size={18} color={colors.dangerText} />
        </StepButton>
      )}
      <View style={styles.facts}>
        {record.work_timing_name && (
          <View style={styles.shift}>
            <Fact icon={<Clock size={16} />}>{record.work_timing_name}</Fact>
            {record.status?.toLowerCase() === 'late' && <StatusChip status="late" tone="pending" />}
          </View>
        )}
        <Times record={record} />
      </View>
      {record.sign_in_time && (
        <IconButton icon={<InfoCircle size={19} />} label="sign in info" about={about} onPress={showSignIn} />
      )}
      {isExpanded !== undefined && (
        <GlyphButton
          name={isExpanded ? 'up' : 'down'}
          size={17}
          label="more actions"
          about={about}
          isExpanded={isExpanded}
          onPress={onToggle}
          style={styles.expand}
        />
      )}
    </View>
  );
}

/** Signs in or out for the employee. */
function StepButton({
  label,
  about,
  ground,
  onPress,
  children,
}: {
  label: string;
  about: string;
  ground: string;
  onPress: () => void;
  children: ReactNode;
}) {
  return (
    <HasPrivileges reqireMain={[PRIVILEGES.SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES]} allowBP>
      <Press label={label} about={about} onPress={onPress} style={[styles.step, { backgroundColor: ground }]}>
        {children}
      </Press>
    </HasPrivileges>
  );
}

/** What was recorded, else why there is nothing. */
function Times({ record }: { record: DayRecord }) {
  const { t } = useTranslation();
  const { sign_in_time, sign_out_time, status } = record;
  if (!sign_in_time) return status && <StatusChip status={status} />;
  const told = (time: string, place: string | null) => `${time}  ${place ?? t('unspecified location')}`;
  return (
    <>
      <Fact icon={<SignInArrow />}>{told(timeText(sign_in_time), record.sign_in_location_name)}</Fact>
      {sign_out_time && (
        <Fact icon={<SignOutArrow />}>
          {told(
            shownEnd(timeText(sign_out_time), sign_out_time, sign_in_time),
            record.sign_out_location_name,
          )}
        </Fact>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  // With large letters on a line of their own.
  facts: { flexGrow: 1, flexShrink: 1, flexBasis: 120, gap: 4 },
  shift: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 8 },
  step: { width: 44, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  expand: { margin: 0, padding: 9, borderRadius: 10, backgroundColor: '#e9e9e9' },
});
