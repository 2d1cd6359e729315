/*
 * Draws a task's description from the blocks that readDescription makes of it, one Paragraph per
 * block. The blocks are read anew on every render, so the only state is whether a long text is
 * shown whole; pressing the button flips it and the next render reads the other extent. Spans with
 * an address get their link behaviour from linkTo, which hands the press to openLink.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { tellFailure } from '@/components/answers/tellFailure';
import { rowKeys } from '@/components/lists/rowKeys';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { Press } from '@/components/press/Press';
import { textStart } from '@/platform/direction';
import { openLink } from '@/platform/links';
import { type Block, isLong, readDescription } from './description';

/** What a task is about, in its author's words; of a long one first the beginning. */
export function Description({ children: description }: { children: string }) {
  const { t } = useTranslation();
  const [isWhole, setWhole] = useState(false);
  // Length counts as written, tags included: 150 characters are shown whole, while 151 are cut
  // before they are parsed and end in "...".
  const blocks = readDescription(description, isLong(description) && !isWhole);
  const keys = rowKeys(blocks);

  return (
    <View style={styles.blocks}>
      {blocks.map((block, position) => (
        <Paragraph key={keys[position]} {...block} />
      ))}
      {isLong(description) && (
        <Press aria-expanded={isWhole} onPress={() => setWhole(!isWhole)} hasRoom style={styles.more}>
          <Text style={styles.moreText}>{t(isWhole ? 'show less' : 'show more')}</Text>
        </Press>
      )}
    </View>
  );
}

function Paragraph({ spans, marker, depth }: Block) {
  const keys = rowKeys(spans);
  // Entries of an outermost list start where plain paragraphs do, and each further list adds 16:
  // depth 0 and 1 give 0, depth 3 gives 32.
  return (
    <View style={[styles.line, { paddingStart: Math.max(0, depth - 1) * 16 }]}>
      {marker && <Text style={styles.text}>{marker}</Text>}
      <UserText style={[styles.text, styles.written]}>
        {spans.map(({ text, emphasis, address }, position) => (
          <Text
            key={keys[position]}
            style={[emphasis.map((kind) => styles[kind]), address !== undefined && styles.link]}
            {...(address && linkTo(address))}
          >
            {text}
          </Text>
        ))}
      </UserText>
    </View>
  );
}

/** Browsers make a link that the keyboard reaches only of what has an address itself. */
const linkTo = (address: string) => ({
  role: 'link' as const,
  href: address,
  onPress(press: { preventDefault: () => void }) {
    // Otherwise a browser would follow the href as well, besides what openLink does.
    press.preventDefault();
    openLink(address).catch(tellFailure);
  },
});

/**
 * Paragraph looks up bold, italic and underline by the name of the emphasis, so these keys must
 * match the Emphasis type. The link style is applied after them.
 */
const styles = StyleSheet.create({
  blocks: { gap: 6 },
  line: { flexDirection: 'row', gap: 6 },
  text: { ...typeface('regular', 14, colors.text), textAlign: textStart },
  written: { flex: 1, minWidth: 0 },
  bold: typeface('semiBold', 14),
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  link: { color: colors.accentText, textDecorationLine: 'underline' },
  more: { alignSelf: 'flex-start' },
  moreText: { ...typeface('medium', 13, colors.accentText), textTransform: 'capitalize' },
});
