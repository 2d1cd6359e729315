import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { useQuestion } from '@/components/float/useQuestion';
import { enteredOver } from '@/components/form/enteredOver';
import { TextField } from '@/components/form/TextField';
import { useAttempts } from '@/components/form/useAttempts';
import { useForm } from '@/components/form/useForm';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { colors } from '@/components/looks/styles';
import { backTo, tell } from '@/components/navigate';
import { BackButton } from '@/components/press/BackButton';
import { Button } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import type { AnnouncementsRoutes, ScreenProps } from '@/navigation/routes';
import { wordingOf } from '../wording';
import { Audience } from './Audience';
import { announcementFormOf, faultsOf } from './announcementForm';
import { sendAnnouncement, type Writing } from './sendAnnouncement';

/** What the service calls the fields. */
const names = { title: ['title'], body: ['body'], audience: ['send_to'] };

/** A new announcement, or changes to a draft. */
export function AnnouncementsFormScreen({
  route,
}: ScreenProps<AnnouncementsRoutes['AnnouncementsFormScreen']>) {
  const edited = route.params?.data;
  const attempts = useAttempts('announcement');
  const [writing] = useState<Writing>(() => ({ attempts, shown: wordingOf(edited) }));
  // Which of the two buttons was pressed last.
  const isPublished = useRef(false);
  const whereItStands = () => ({ status: isPublished.current ? 'Published' : 'Drafted' }) as const;
  const { ask, dialog } = useQuestion({ title: textKey('Publish Annoucement') });
  const { values, change, update, errors, isSaving, save } = useForm(() => announcementFormOf(edited), {
    names,
    check: faultsOf,
    async send(entered) {
      const question = textKey("you won't be able to revert this action");
      if (isPublished.current && !(await ask(question, [entered.title]))) return false;
      return sendAnnouncement(writing, entered, { id: edited?.id, isPublished: isPublished.current });
    },
    about: ({ title }) => [edited ? textKey('edit announcement') : textKey('new announcement'), title],
    lostTitle: 'error',
    refusalTitle: 'error',
    onSent: () => tell('AnnouncementsListScreen', whereItStands()),
    onSaved: () => backTo('AnnouncementsListScreen', whereItStands()),
  });

  async function saveAs(wantsPublished: boolean) {
    isPublished.current = wantsPublished;
    const before = writing.shown;
    await save();
    if (writing.shown !== before) update((form) => enteredOver(form, before, writing.shown));
  }

  return (
    <Screen
      scrolls
      header={
        <MainHeader title={edited ? 'edit Announcement' : 'new Announcement'} leftButton={<BackButton />} />
      }
      isSending={isSaving}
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
          <AttachmentsInput
            maxAttachments={1}
            attachments={values.files}
            setAttachments={(rule) => update((present) => ({ ...present, files: rule(present.files) }))}
          />
        </Card>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginHorizontal: 20 },
  share: { flexGrow: 1, flexShrink: 1, minWidth: 140 },
});
