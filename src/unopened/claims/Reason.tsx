import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Labelled } from '@/components/form/Labelled';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { Press } from '@/components/press/Press';
import { textStart } from '@/platform/direction';

const text = typeface('regular', 14, colors.text);

/** Two lines of what somebody wrote, and the rest on request. */
export function Reason({ children }: { children: string | null }) {
  const { t } = useTranslation();
  const [isLong, setLong] = useState(false);
  const [isWhole, setWhole] = useState(false);
  if (!children) return <Labelled label="reason" />;

  return (
    <Labelled label="reason">
      <View onLayout={({ nativeEvent }) => setLong(nativeEvent.layout.height > text.lineHeight * 1.5)}>
        <UserText numberOfLines={isWhole ? undefined : 2} style={styles.text}>
          {children}
        </UserText>
      </View>
      {isLong && (
        <Press onPress={() => setWhole(!isWhole)} hasRoom style={styles.link}>
          <Text style={styles.linkText}>{`${t(isWhole ? 'see less' : 'see more')}...`}</Text>
        </Press>
      )}
    </Labelled>
  );
}

const styles = StyleSheet.create({
  text: { ...text, textAlign: textStart },
  link: { alignSelf: 'flex-start' },
  linkText: typeface('medium', 13, colors.accentText),
});
