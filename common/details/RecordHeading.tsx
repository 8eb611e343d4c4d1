import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';

type RecordHeadingProps = {
  title?: string | null;
  /** Details that distinguish the record from similar ones. Empty texts are left out. */
  details?: readonly (string | null | undefined)[];
  style?: StyleProp<ViewStyle>;
};

/** Names the record that a form is about, above its fields. Shows nothing if the record has no name and no details. */
export function RecordHeading({ title, details = [], style }: RecordHeadingProps) {
  const visibleDetails = details.filter(Boolean);
  if (!title && !visibleDetails.length) return null;
  return (
    <View style={[styles.heading, style]}>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      {visibleDetails.map((text, index) => (
        <Text key={index} style={styles.detail}>
          {text}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // If the texts don't fit into one line, they wrap.
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: px2dp(20),
    rowGap: px2dp(4),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  detail: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
