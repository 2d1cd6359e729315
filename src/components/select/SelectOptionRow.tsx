/*
 * Draws one line of an open option list: where needed an arrow that unfolds the children, then a
 * pressable area with the check mark and the label. The row keeps no state; ticked, expanded and
 * disabled arrive as props, and a press only calls back, so nothing changes until the parent draws
 * it again. The two press targets stand side by side instead of one inside the other, so unfolding
 * an option doesn't pick it, and a disabled option can still be unfolded.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { CheckMark } from '../form/CheckMark';
import { colors, sharedStyles } from '../looks/styles';
import { GlyphButton } from '../press/GlyphButton';
import { Press } from '../press/Press';

/**
 * Added once for each level: a row at depth 2 starts 40 further in than a top-level one.
 */
const INDENT = 20;

interface SelectOptionRowProps {
  title: string;
  /** The company's own words, which stay as written. */
  isOwnText?: boolean;
  depth: number;
  isNested?: boolean;
  isMultiple?: boolean;
  isTicked: boolean;
  isDisabled?: boolean;
  /** A chosen parent stands for it; it can still be picked instead. */
  isCovered?: boolean;
  /** Absent for an option without children. */
  isExpanded?: boolean;
  onExpand: () => void;
  onPick: () => void;
}

export function SelectOptionRow({
  title,
  isOwnText,
  depth,
  isNested = false,
  isMultiple,
  isTicked,
  isDisabled = false,
  isCovered = false,
  isExpanded,
  onExpand,
  onPick,
}: SelectOptionRowProps) {
  const { t } = useTranslation();
  // The column is kept even where this row has no arrow, so that an option without children lines
  // up with siblings that have some. A flat list (not nested, depth 0, nothing to unfold) does
  // without it.
  const hasArrowColumn = isNested || isExpanded !== undefined || depth > 0;

  return (
    <View style={[styles.row, { paddingStart: depth * INDENT }]}>
      {hasArrowColumn && (
        <View style={styles.arrowColumn}>
          {isExpanded !== undefined && (
            <GlyphButton
              name={isExpanded ? 'down' : 'forward'}
              size={16}
              label={`${isExpanded ? t('show less') : t('show more')}: ${title}`}
              isExpanded={isExpanded}
              onPress={onExpand}
              style={styles.arrow}
            />
          )}
        </View>
      )}
      <Press
        role={isMultiple ? 'checkbox' : 'radio'}
        aria-checked={isTicked}
        // A choice is seen before it is confirmed.
        does="shows"
        disabled={isDisabled}
        onPress={onPick}
        look="darkens"
        style={[styles.option, isCovered && styles.covered]}
      >
        <CheckMark isRadio isTicked={isTicked} isDisabled={isDisabled} />
        <Text
          style={[
            sharedStyles.label,
            styles.title,
            isOwnText && styles.asWritten,
            isCovered && styles.coveredTitle,
          ]}
        >
          {title}
        </Text>
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  asWritten: { textTransform: 'none' },
  row: { flexDirection: 'row', alignItems: 'center' },
  arrowColumn: { width: 32 },
  arrow: { margin: 0, paddingHorizontal: 8 },
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 40,
    paddingVertical: 7,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  title: { flex: 1, minWidth: 0 },
  covered: { backgroundColor: colors.track },
  coveredTitle: { color: colors.muted },
});
