/*
 * Takes in a new announcement or changes to a draft, and saves it as a draft or publishes it. Both
 * buttons go through saveAs, which writes isPublished into the form and then saves; send reads
 * that flag, asks for confirmation if it is set, and calls addAnnouncement or changeDraft. Whether
 * the route brought data decides between the two, and attachments are offered only without it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Known } from '@/api/sendChange';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { attachedTo } from '@/components/attachments/attachments';
import { useQuestion } from '@/components/float/useQuestion';
import { EntryScreen } from '@/components/form/EntryScreen';
import { TextField } from '@/components/form/TextField';
import { useEntry } from '@/components/form/useEntry';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { colors } from '@/components/looks/styles';
import { backTo } from '@/components/navigate';
import { Button } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import type { AnnouncementsRoutes, ScreenProps } from '@/navigation/routes';
import { statusOf, type Wording, wordingOf } from '../wording';
import { Audience } from './Audience';
import { announcementEntries } from './announcementEntries';
import { announcementFormOf, faultsOf } from './announcementForm';
import { addAnnouncement, changeDraft } from './sendAnnouncement';

/** What the service calls the fields. */
const names = { title: ['title'], body: ['body'], audience: ['send_to'] };

/** A new announcement, or changes to a draft. */
export function AnnouncementsFormScreen({
  route,
}: ScreenProps<AnnouncementsRoutes['AnnouncementsFormScreen']>) {
  // Undefined for a new announcement; the title, the audience's notice and the attachments depend
  // on this too.
  const edited = route.params?.data;
  // The initializer runs once, so shown starts from the wording the screen was opened with and
  // isn't rebuilt when the route's data changes. The form and changeDraft get this same object.
  const [known] = useState<Known<Wording>>(() => ({ shown: wordingOf(edited) }));
  // The answer that ask waits for is given in dialog, which therefore has to be rendered; it
  // stands among the buttons.
  const { ask, dialog } = useQuestion({ title: textKey('Publish Annoucement') });
  const form = useEntry(announcementEntries, {
    initial: () => announcementFormOf(edited),
    edits: edited?.id,
    known,
    names,
    check: faultsOf,
    // Returns false when the question is declined, before anything is sent. A draft is saved
    // without a question. Only a new announcement takes attempts; a change goes out with known and
    // the edited draft instead.
    async send(entered, attempts) {
      const question = textKey("you won't be able to revert this action");
      if (entered.isPublished && !(await ask(question, [entered.title]))) return false;
      return edited ? changeDraft(known, edited, entered) : addAnnouncement(attempts, entered);
    },
    about: ({ title }) => [edited ? textKey('edit announcement') : textKey('new announcement'), title],
    title: 'error',
    sent: statusOf,
    // Leads to the list after a draft and after publishing alike.
    onSaved: () => backTo('AnnouncementsListScreen'),
  });
  // While isSaving is set both buttons are disabled, so the same entry can't be saved as a draft
  // and published at once.
  const { values, change, errors, isSaving } = form;

  // The flag has to be filled in before save, as send decides by it. Each press sets it anew:
  // whoever presses publish, declines the question and then saves a draft turns it from true back
  // to false, and isn't asked again.
  function saveAs(isPublished: boolean) {
    // Filled in, not entered: nobody is asked about it as they leave.
    form.fill((present) => ({ ...present, isPublished }));
    return form.save();
  }

  return (
    <EntryScreen
      title={edited ? 'edit announcement' : 'new announcement'}
      form={form}
      end={
        <View style={styles.buttons}>
          {dialog}
          <Button
            title="save as a draft"
            backgroundColor={colors.track}
            disabled={isSaving}
            onPress={() => saveAs(false)}
            style={styles.share}
          />
          <Button
            title="save and publish"
            disabled={isSaving}
            onPress={() => saveAs(true)}
            style={styles.share}
          />
        </View>
      }
    >
      <SectionTitle title="details" />
      <Card>
        <TextField
          label="Title"
          placeholder="Enter announcement title"
          value={values.title}
          onChangeText={(title) => change({ title })}
          error={errors.title}
        />
        <TextField
          label="Body"
          placeholder="Enter announcement body"
          lines={3}
          value={values.body}
          onChangeText={(body) => change({ body })}
          error={errors.body}
        />
      </Card>
      <SectionTitle title="send to" />
      <Audience form={values} replacesOthers={edited !== undefined} change={change} error={errors.audience} />
      {!edited && (
        <Card>
          <AttachmentsInput maxAttachments={1} {...attachedTo(form)} />
        </Card>
      )}
    </EntryScreen>
  );
}

/**
 * Two buttons of at least 140 and the gap of 12 need a row of 292; in a narrower one the second
 * wraps below and grows to fill its line.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginHorizontal: 20 },
  share: { flexGrow: 1, flexShrink: 1, minWidth: 140 },
});
