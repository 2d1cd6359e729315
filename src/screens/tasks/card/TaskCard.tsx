/*
 * Lays out one task as a card: title and actions, description, a row of facts, and a footer with
 * the assignee and how far the task is. It keeps no state and changes nothing itself; presses go
 * up through the three callbacks. What the user may do is decided here and in the parts it uses:
 * canEdit brings the actions button, canComment and a privilege unlock the counters, and
 * StatusBadge checks its own press. Missing values become dashes, so the rows keep their shape.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '@/components/looks/Card';
import { Fact } from '@/components/looks/Fact';
import { Glyph } from '@/components/looks/Glyph';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { Avatar } from '@/components/people/Avatar';
import { IconButton } from '@/components/press/IconButton';
import { counted } from '@/foundation/counted';
import { checkPrivileges, PRIVILEGES } from '@/foundation/privileges';
import { shownDate } from '@/foundation/shownDate';
import { textStart } from '@/platform/direction';
import { Flag, Paperclip } from '../icons';
import { type Task, taskPriorities } from '../taskKinds';
import { Counter } from './Counter';
import { Description } from './Description';
import { StatusBadge } from './StatusBadge';

interface TaskCardProps {
  task: Task;
  /** It is being deleted, or looked up to be edited. */
  isBusy: boolean;
  /** All that can be done with it, or only its status. */
  onActions: (isStatusOnly: boolean) => void;
  /**
   * Reached only if the task's canComment is set; otherwise its counter is locked and still shows
   * the number.
   */
  onComments: () => void;
  /**
   * Reached only with the privilege to view task details, which is checked anew on each render.
   */
  onAttachments: () => void;
}

/**
 * For a due date or an estimate that isn't there; a missing title or assignee shows "--" instead.
 */
const NOTHING = '---';

/** One task of the board. */
export function TaskCard({ task, isBusy, onActions, onComments, onAttachments }: TaskCardProps) {
  const { t } = useTranslation();
  // With no priority, or one that the list doesn't hold, this is undefined and the tag on the
  // upper edge is left out.
  const priority = taskPriorities.find(({ value }) => value === task.priority);
  // An estimate of 0 counts as none, just as null does, and shows the dashes rather than a zero
  // with its unit.
  const { time_estimated_value: estimate, time_estimated_unit: unit } = task;

  // The priority comes after the card because later siblings are drawn over earlier ones, and it
  // overlaps the card's edge. Both the actions button and the badge call onActions: false offers
  // everything, true the status alone. Somebody who may change the status but not edit the task
  // has just the badge, and so doesn't see isBusy, which shows on the actions button.
  return (
    <View style={styles.place}>
      <Card style={styles.card}>
        <View style={styles.titleLine}>
          <UserText style={styles.title}>{task.title ?? '--'}</UserText>
          {task.canEdit && (
            <IconButton
              icon={<Glyph name="more" strokeWidth={3} />}
              label="more actions"
              loading={isBusy}
              onPress={() => onActions(false)}
            />
          )}
        </View>
        {task.description ? <Description>{task.description}</Description> : null}
        <View style={styles.facts}>
          <Counter
            label="comments"
            icon={<Glyph name="comment" size={18} />}
            of={task.comments}
            isLocked={!task.canComment}
            onPress={onComments}
          />
          <Counter
            label="Attachments"
            icon={<Paperclip size={17} />}
            of={task.attachments}
            isLocked={!checkPrivileges({ privileges: [PRIVILEGES.VIEW_TASK_DETAILS], allowBP: true })}
            onPress={onAttachments}
          />
          <Fact icon={<Glyph name="calendar" size={18} />}>
            {task.due_date ? shownDate(task.due_date, 'DD MMM') : NOTHING}
          </Fact>
          <Fact icon={<Glyph name="clock" size={18} />}>
            {estimate ? counted(unit, estimate, t) : NOTHING}
          </Fact>
        </View>
        <View style={styles.footer}>
          <Avatar person={task.assign_to ?? {}} size={32} />
          <UserText numberOfLines={1} style={styles.name}>
            {task.assign_to?.name ?? '--'}
          </UserText>
          <Mark {...task} />
          <StatusBadge task={task} onPress={() => onActions(true)} />
        </View>
      </Card>
      {priority && (
        <View style={[styles.priority, { backgroundColor: priority.backgroundColor }]}>
          <Flag color={priority.textColor} />
          <Text style={[styles.priorityText, { color: priority.textColor }]}>{t(priority.label)}</Text>
        </View>
      )}
    </View>
  );
}

/** Whether a task waits for too long, or since when it doesn't any more. */
function Mark({ is_overdue, status, completed_at }: Task) {
  const { t } = useTranslation();
  // This comes first, so an overdue task that isn't completed shows no completion date. A
  // completed one passes on to the date even if is_overdue is still set.
  if (is_overdue && status !== 'completed') return <Text style={styles.overdue}>{t('Overdue')}</Text>;
  if (!completed_at) return null;
  return (
    <View style={styles.completed}>
      <Glyph name="check" size={16} color={colors.successText} />
      {/* In two lines, so that the status beside it keeps its place on a phone. */}
      <Text style={styles.completedText}>{`${t('Completed')}\n${shownDate(completed_at, 'DD MMM')}`}</Text>
    </View>
  );
}

/**
 * The numbers for the priority depend on each other: it starts at the top of the place, the card
 * begins 12 below, and the card's padding of 22 keeps the title clear of the part that hangs into
 * it. Its start of 30 is the card's margin of 15 and as much again. In the footer the name takes
 * the spare width and shrinks first. The overdue mark hides its overflow because iOS doesn't
 * otherwise round the background of a text.
 */
const styles = StyleSheet.create({
  // Room for the priority, which stands on the upper edge.
  place: { paddingTop: 12 },
  card: { marginHorizontal: 15, paddingTop: 22 },
  priority: {
    position: 'absolute',
    top: 0,
    start: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
  },
  priorityText: { ...typeface('medium', 12), textTransform: 'capitalize' },
  titleLine: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 12 },
  title: { flex: 1, minWidth: 0, ...sharedStyles.headerSemiBold },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 12,
    rowGap: 10,
  },
  footer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 40, ...sharedStyles.value },
  overdue: {
    ...typeface('medium', 12, '#fff'),
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 11,
    overflow: 'hidden',
    backgroundColor: colors.dangerText,
  },
  completed: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  completedText: { ...typeface('semiBold', 12, colors.text), textAlign: textStart },
});
