import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { type FilterOption, toggleOption } from './filterOptions';
import { Section, type SectionTitleProps } from './Section';

type FilterCheckProps = SectionTitleProps & {
  list: readonly FilterOption[];
  /** The name under which the page stores the options. */
  listName?: string;
  /** The name under which the page stores whether the section is expanded. */
  isExpandName?: string;
  /** The page's setter, called with a name and the new value. */
  onChange(name: string, value: unknown): unknown;
  multiple?: boolean;
  /** Whether the user can collapse the options to one line. */
  isMore?: boolean;
  isExpand?: boolean;
  itemStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

type OptionChipsProps = Pick<FilterCheckProps, 'list' | 'multiple' | 'itemStyle' | 'textStyle'> & {
  isCollapsed?: boolean;
  onPress: (index: number) => void;
};

/** Shows options as buttons, four per line. Buttons with long names are wider. */
export const OptionChips = ({ list, multiple, isCollapsed, onPress, ...styleProps }: OptionChipsProps) => (
  <View style={[styles.chips, isCollapsed && styles.collapsed]}>
    {list.map(({ name, isClick }, index) => (
      <Touchable
        key={index}
        accessibilityRole={multiple ? 'checkbox' : 'radio'}
        aria-checked={Boolean(isClick)}
        hitSlop={5}
        onPress={() => onPress(index)}
        style={[styles.chip, styleProps.itemStyle, isClick && styles.selected]}
      >
        <Text numberOfLines={1} style={[styles.text, styleProps.textStyle, isClick && styles.selectedText]}>
          {name}
        </Text>
      </Touchable>
    ))}
  </View>
);

/** A filter section in which the user can select one or more options. The page stores the options. */
export function FilterCheck({ list, onChange, isExpand = true, ...props }: FilterCheckProps) {
  const { listName = '', isExpandName = '', multiple = false, isMore = false } = props;
  const expandButton = (
    <Touchable
      accessibilityRole="button"
      aria-expanded={isExpand}
      hitSlop={12}
      onPress={() => onChange(isExpandName, !isExpand)}
      style={styles.expandButton}
    >
      <Text style={styles.expandText}>{isExpand ? '收起' : '展开'}</Text>
      <Picture name={isExpand ? 'iconTop' : 'iconBottom'} size={px2dp(24)} style={styles.expandIcon} />
    </Touchable>
  );
  return (
    <Section title={props.title} subTit={props.subTit} right={isMore ? expandButton : null} style={styles.section}>
      <OptionChips
        list={list}
        multiple={multiple}
        isCollapsed={!isExpand}
        onPress={(index) => onChange(listName, toggleOption(list, index, multiple))}
        itemStyle={props.itemStyle}
        textStyle={props.textStyle}
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: -1 },
  expandButton: { flexDirection: 'row', alignItems: 'center', marginRight: px2dp(10) },
  expandText: { fontSize: px2dp(26), lineHeight: px2dp(33), color: Colors.text4 },
  expandIcon: { marginLeft: px2dp(4) },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  collapsed: { maxHeight: 32 + 2 * px2dp(10), overflow: 'hidden' },
  chip: {
    minWidth: '22.9%',
    maxWidth: '98%',
    height: 32,
    marginHorizontal: '1%',
    marginVertical: px2dp(10),
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  selected: { backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(28), color: Colors.text4, textAlign: 'center' },
  selectedText: { color: Colors.primary4 },
});
