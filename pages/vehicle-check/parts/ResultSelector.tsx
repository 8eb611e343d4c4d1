/*
 * Offers the two possible results of a check as tags, of which at most one is selected. It keeps
 * no state: the parent passes `result` and has to update it in `onSelect`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { SelectableTag } from '@/common/tags/SelectableTag';

/**
 * The order matters, because the position plus 1 is the code that is reported: index 0 gives 1
 * (normal), index 1 gives 2 (abnormal). A new option belongs at the end.
 */
const resultOptions = [
  { name: '正常', tagType: 'blue' },
  { name: '异常', tagType: 'denger' }, // sic
];

type ResultSelectorProps = { /** 1 = normal, 2 = abnormal. */ result: number; onSelect: (result: number) => unknown };

/** Lets the user report the vehicle's condition as normal or abnormal. */
export const ResultSelector = ({ result, onSelect }: ResultSelectorProps) => (
  <View style={styles.row}>
    <Text style={styles.title}>检查状况</Text>
    {resultOptions.map(({ name, tagType }, index) => (
      <SelectableTag
        key={name}
        name={name}
        type={tagType}
        isSelected={result === index + 1}
        onPress={() => onSelect(index + 1)}
        style={styles.tag}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(20) },
  title: { flex: 1, fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  tag: { paddingHorizontal: px2dp(32) },
});
