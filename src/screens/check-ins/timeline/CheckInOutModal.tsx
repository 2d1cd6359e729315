import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { tellFailure } from '@/components/answers/tellFailure';
import { Overlay } from '@/components/float/Overlay';
import { ScrollView } from '@/components/frame/scrolling';
import { rowKeys } from '@/components/lists/rowKeys';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { GlyphButton } from '@/components/press/GlyphButton';
import { Press } from '@/components/press/Press';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';
import { textStart } from '@/platform/direction';
import { openLink } from '@/platform/links';
import { Paperclip } from '../icons';
import type { Way } from '../visits/visit';
import type { CheckInSide } from './checkInRecord';

const titles = { in: textKey('Check-in Notes'), out: textKey('Check-out Notes') };

interface CheckInOutModalProps {
  type: Way;
  side: CheckInSide;
  onClose: () => void;
}

/** What was told at a check-in or check-out: the answers to the company's questions, else the notes; and the files. */
export function CheckInOutModal({ type, side, onClose }: CheckInOutModalProps) {
  const { t } = useTranslation();
  const title = t(titles[type]);
  const answers = withoutGaps(side.answers);
  const keys = rowKeys(answers);
  const files = withoutGaps(side.files);

  return (
    <Overlay label={title} onBackdropPress={onClose} style={styles.panel}>
      <View style={styles.header}>
        <Text role="heading" style={[sharedStyles.labelLg, styles.title]}>
          {title}
        </Text>
        <GlyphButton name="close" size={18} color={colors.muted} label="close" onPress={onClose} />
      </View>
      <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
        {answers.length === 0 ? (
          <Told label="description" text={side.notes} />
        ) : (
          answers.map(({ answer, checkInOutFormField }, position) => (
            <Told key={keys[position]} label={checkInOutFormField?.name} text={answer} />
          ))
        )}
        {files.length > 0 && (
          <View style={styles.files}>
            <Text role="heading" style={sharedStyles.label}>
              {t('Attachments')}
            </Text>
            {files.map(({ id, path }, position) => (
              <Press
                key={id}
                role="link"
                onPress={() => path && openLink(path).catch(tellFailure)}
                style={styles.file}
              >
                <Paperclip />
                <Text style={sharedStyles.value}>{`${t('attachment')} - ${position + 1}`}</Text>
              </Press>
            ))}
          </View>
        )}
      </ScrollView>
    </Overlay>
  );
}

interface ToldProps {
  label: string | null | undefined;
  text: string | null | undefined;
}

function Told({ label, text }: ToldProps) {
  const { t } = useTranslation();
  return (
    <View>
      <Text style={[sharedStyles.value, styles.question]}>{label && t(label)}</Text>
      <Text style={styles.answer}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: '65%', gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 12 },
  question: { ...typeface('regular', 13, colors.muted), textAlign: textStart },
  answer: { ...sharedStyles.label, textTransform: 'none', textAlign: textStart },
  files: { gap: 8 },
  file: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
});
