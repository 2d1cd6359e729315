import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { GradientFill } from '../looks/GradientFill';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { Press } from './Press';
import type { TabChoice, TabValue } from './tabEntries';

/** So many are equally wide; more would cut the longer labels. */
const FEW = 3;

/** The wide bar at the top of a screen that switches between its views. */
export function Tabs<Value extends TabValue>({ options, value: current, onChange }: TabChoice<Value>) {
  const { t } = useTranslation();

  return (
    <View role="tablist" style={styles.bar}>
      {options.map(({ value, label }) => (
        <Press
          key={String(value)}
          role="tab"
          aria-selected={value === current}
          onPress={() => onChange(value)}
          style={[styles.tab, options.length > FEW && styles.asNeeded]}
        >
          {value === current && <GradientFill />}
          <Text
            numberOfLines={2}
            style={[
              styles.title,
              options.length > FEW && styles.small,
              value === current && styles.selectedTitle,
            ]}
          >
            {t(label)}
          </Text>
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    marginHorizontal: 15,
    marginVertical: 10,
    borderRadius: 15,
    backgroundColor: colors.card,
    boxShadow: '0px 2.5px 1.5px rgba(0, 0, 0, 0.1)',
  },
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    minHeight: 40,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    overflow: 'hidden',
  },
  asNeeded: { flexBasis: 'auto', paddingHorizontal: 2 },
  title: { ...typeface('regular', 15, colors.muted), textTransform: 'capitalize', textAlign: 'center' },
  small: { fontSize: 14 },
  selectedTitle: { color: '#fff' },
});
