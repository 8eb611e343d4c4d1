/*
 * Small building blocks for forms and record pages: a checkbox, a search field, form rows, a
 * read-only row and a tag. None of them keeps state. The inputs are controlled, so a change
 * travels out through a callback and becomes visible only when the parent passes the new value
 * back in. Optional callbacks often decide the look as well, for example whether a clear button or
 * an arrow is drawn.
 */
import type { ReactNode } from 'react';
import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Row, RowValue, Text, TextInput, Touchable } from '@/common';
import { Submit } from '@/common/buttons/Submit';
import type { Action } from '@/common/buttons/useGuardedPress';
import { Picture, type PictureName } from '@/images';

type RadioProps = {
  checked?: boolean;
  /**
   * Only a string label is also set as the accessibility label; for other nodes that prop stays
   * undefined.
   */
  label?: ReactNode;
  /**
   * Called without the new state, so the parent has to flip `checked` itself.
   */
  onChecked?: () => unknown;
  /**
   * Replaces the picture for the checked state only; the unchecked box keeps its own.
   */
  checkedIcon?: PictureName;
  labelStyle?: StyleProp<TextStyle>;
};

/** A checkbox with a label. The user can tap either the box or the label. */
export const Radio = ({ checked = false, label, onChecked, checkedIcon = 'checked', labelStyle }: RadioProps) => (
  <Touchable
    accessibilityRole="checkbox"
    accessibilityLabel={typeof label === 'string' ? label : undefined}
    aria-checked={checked}
    onPress={() => onChecked?.()}
    style={styles.radio}
  >
    <Picture name={checked ? checkedIcon : 'check'} size={px2dp(36)} />
    <Text style={[styles.radioText, labelStyle]}>{label}</Text>
  </Touchable>
);

type SearchInputProps = {
  /** The current text. The page has to update this prop after each change. */
  defaultValue?: string;
  onChangeText?: (text: string) => unknown;
  /**
   * Also serves as the field's accessibility label, and is shown as plain text when the field is
   * not editable and has no value.
   */
  placeholder?: string;
  placeholderTextColor?: string;
  /**
   * Defaults to true, so a page that searches while the user types has to pass false.
   */
  showButton?: boolean;
  /**
   * Runs from the button and from the keyboard's search key. Both need a non-empty `defaultValue`:
   * the button is disabled without it, and the key does nothing.
   */
  onClick?: Action;
  /** If false, the field can't be edited. This is for pages that open a separate search page instead. */
  editable?: boolean;
  /**
   * Passing this handler is what shows the clear icon, even while the field is empty. The handler
   * has to reset the parent's text, because the field holds no copy of its own.
   */
  clear?: () => unknown;
  onFocus?: TextInputProps['onFocus'];
  onBlur?: TextInputProps['onBlur'];
  icon?: PictureName;
  searchInputWarp?: StyleProp<ViewStyle>; // sic
};

/** A pill-shaped search field, with a button for pages that do not search as the user types. */
export function SearchInput({ defaultValue = '', placeholder = '请输入车牌号', ...props }: SearchInputProps) {
  // The remaining props are read from `props` where they are used; these four are unpacked here,
  // three of them for their defaults.
  const { showButton = true, editable = true, placeholderTextColor = Colors.text3, clear } = props;
  return (
    <View style={[styles.search, props.searchInputWarp]}>
      <Picture name={props.icon ?? 'base-icon-search'} size={px2dp(32)} />
      {editable ? (
        <TextInput
          accessibilityLabel={placeholder}
          value={defaultValue}
          onChangeText={(text) => props.onChangeText?.(text)}
          onFocus={props.onFocus}
          onBlur={props.onBlur}
          onSubmitEditing={() => (defaultValue ? props.onClick?.() : undefined)}
          placeholder={placeholder}
          placeholderTextColor={placeholderTextColor}
          returnKeyType="search"
          style={styles.searchText}
        />
      ) : (
        <Text numberOfLines={1} style={[styles.searchText, { color: placeholderTextColor }]}>
          {defaultValue || placeholder}
        </Text>
      )}
      {clear ? (
        <Touchable accessibilityRole="button" accessibilityLabel="清空" hitSlop={10} onPress={clear}>
          <Picture name="iconClearGray" size={px2dp(32)} />
        </Touchable>
      ) : null}
      {showButton ? (
        <Submit text="查询" disabled={!defaultValue} onClick={props.onClick} boxStyle={styles.searchButton} />
      ) : null}
    </View>
  );
}

/**
 * The row has two modes, chosen by `onSelect`. With it, the row can be tapped and shows an arrow;
 * without it, the row is disabled and only displays its value.
 */
type SelectCellProps = {
  label?: string;
  value?: string;
  /**
   * Used only while `onSelect` is set. A row without it passes "-" as the placeholder instead, so
   * it does not ask for a choice the user can't make.
   */
  placeholder?: string;
  onSelect?: () => unknown;
  /**
   * Only an explicit false removes the line; undefined keeps it.
   */
  bottomLine?: boolean;
};

/** A form row that opens a list to select from. */
export const SelectCell = ({ label = '', value, placeholder = '请选择', ...props }: SelectCellProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel={label} disabled={!props.onSelect} onPress={props.onSelect}>
    <Row
      label={label}
      labelWidth={styles.label}
      right={props.onSelect ? <Picture name="iconRightGray" size={px2dp(28)} style={styles.icon} /> : null}
      style={[styles.row, props.bottomLine === false && styles.noBorder]}
    >
      <RowValue value={value} placeholder={props.onSelect ? placeholder : '-'} />
    </Row>
  </Touchable>
);

/**
 * The right side of the row always holds one icon: a clear button if `clear` is passed, otherwise
 * a pencil that is mere decoration.
 */
type InputCellProps = {
  label?: string;
  value?: string;
  onChangeText?: (text: string) => unknown;
  placeholder?: string;
  /**
   * Handed to the text field unchanged; undefined sets no limit.
   */
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  bottomLine?: boolean;
  onFocus?: TextInputProps['onFocus'];
  /**
   * Its accessibility label is built from the row's label, which tells several clear buttons on
   * one form apart.
   */
  clear?: () => unknown;
  /** Whether to offer to create a vehicle that the platform does not know. */
  showBottomChecked?: boolean;
  /**
   * Undefined counts as unchecked.
   */
  bottomChecked?: boolean;
  /**
   * Receives the state after the tap, not the current one: with `bottomChecked` undefined or false
   * it gets true, with true it gets false.
   */
  bottomCheckedAction?: (checked: boolean) => unknown;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  /**
   * Styles the typed text, despite its name; the label on the left takes `labelStyle`.
   */
  titleStyle?: StyleProp<TextStyle>;
};

/** A form row with a text field. */
export const InputCell = ({ label = '', value = '', bottomLine = true, clear, ...props }: InputCellProps) => (
  <>
    <Row
      label={label}
      labelWidth={styles.label}
      labelStyle={props.labelStyle}
      right={
        clear ? (
          <Touchable accessibilityRole="button" accessibilityLabel={`清空${label}`} hitSlop={10} onPress={clear}>
            <Picture name="iconClearGray" size={px2dp(32)} style={styles.icon} />
          </Touchable>
        ) : (
          <Picture name="icon_edit_gray" size={px2dp(28)} style={styles.icon} />
        )
      }
      style={[styles.row, !bottomLine && styles.noBorder, props.style]}
    >
      <TextInput
        accessibilityLabel={label}
        value={value}
        onChangeText={(text) => props.onChangeText?.(text)}
        onFocus={props.onFocus}
        maxLength={props.maxLength}
        keyboardType={props.keyboardType}
        placeholder={props.placeholder ?? '请输入'}
        style={[styles.input, props.titleStyle]}
      />
    </Row>
    {props.showBottomChecked ? (
      <Touchable
        accessibilityRole="checkbox"
        aria-checked={Boolean(props.bottomChecked)}
        onPress={() => props.bottomCheckedAction?.(!props.bottomChecked)}
        style={styles.newVehicleRow}
      >
        <Text style={[styles.newVehicleText, props.bottomChecked && styles.newVehicleTextChecked]}>
          暂无该车辆信息，创建新车辆
        </Text>
        <Picture name={props.bottomChecked ? 'checked' : 'check'} size={px2dp(36)} />
      </Touchable>
    ) : null}
  </>
);

type ExhibitionCellProps = {
  title?: string;
  value?: ReactNode;
  /**
   * Off unless set, unlike in the form rows above. Turning it on also adds padding below the
   * content, so the row grows taller.
   */
  bottomLine?: boolean;
  /**
   * Takes precedence over `title`, and `titleStyle` then has no effect.
   */
  rendTitle?: () => ReactNode; // sic
  /**
   * Replaces the whole value text, so `value`, `numberOfLines` and `valueStyle` are ignored and
   * the text is no longer selectable unless the callback makes it so.
   */
  renderValue?: () => ReactNode;
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
  /**
   * Applies to the inner row that holds title and value, while `style` applies to the outer view
   * with the margin and the line.
   */
  contentStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
};

/** A row of a record, with the label on the left and the value on the right. */
export const ExhibitionCell = ({ title, value, bottomLine, rendTitle, renderValue, ...props }: ExhibitionCellProps) => (
  <View style={[styles.detailCell, bottomLine && styles.withBorder, props.style]}>
    <View style={[styles.detailRow, props.contentStyle]}>
      {rendTitle ? rendTitle() : <Text style={[styles.title, props.titleStyle]}>{title}</Text>}
      {renderValue ? (
        renderValue()
      ) : (
        <Text selectable numberOfLines={props.numberOfLines} style={[styles.value, props.valueStyle]}>
          {value}
        </Text>
      )}
    </View>
  </View>
);

/**
 * Both styles come after the green defaults and override them, so a caller can recolour the pill
 * for another state.
 */
type TagProps = { label?: string; style?: StyleProp<ViewStyle>; labelStyle?: StyleProp<TextStyle> };

/** A small pill that shows the state of a record. */
export const Tag = ({ label, style, labelStyle }: TagProps) => (
  <View style={[styles.tag, style]}>
    <Text style={[styles.tagText, labelStyle]}>{label}</Text>
  </View>
);

/**
 * Some values depend on each other. The search button has the field's height of 76, and its right
 * margin of -20 cancels the field's right padding of 20, so it reaches the rounded end. The radius
 * of 38 is half of 76, which makes both ends semicircles. Change these together.
 */
const styles = StyleSheet.create({
  radio: { flexDirection: 'row', alignItems: 'center', flex: 1, minHeight: px2dp(80), gap: px2dp(16) },
  radioText: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  search: {
    height: px2dp(76),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingLeft: px2dp(24),
    paddingRight: px2dp(20),
    borderRadius: px2dp(38),
    overflow: 'hidden',
    backgroundColor: Colors.fill4,
  },
  searchText: { flex: 1, fontSize: px2dp(28), color: Colors.text6 },
  searchButton: { width: px2dp(150), height: px2dp(76), marginRight: -px2dp(20), borderRadius: px2dp(38) },
  row: { minHeight: px2dp(98) },
  noBorder: { borderBottomWidth: 0 },
  label: { minWidth: px2dp(190), marginRight: px2dp(16) },
  icon: { marginLeft: px2dp(12) },
  input: { width: '100%', minHeight: px2dp(96), fontSize: px2dp(30), color: Colors.text6, textAlign: 'right' },
  newVehicleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: px2dp(16),
    padding: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill3,
  },
  newVehicleText: { fontSize: px2dp(26), color: Colors.text3 },
  newVehicleTextChecked: { color: Colors.text6 },
  detailCell: { marginTop: px2dp(24) },
  detailRow: { flexDirection: 'row', justifyContent: 'space-between' },
  withBorder: {
    paddingBottom: px2dp(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  title: { maxWidth: '50%', marginRight: px2dp(24), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  value: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6, textAlign: 'right' },
  tag: {
    minHeight: px2dp(36),
    justifyContent: 'center',
    paddingHorizontal: px2dp(12),
    borderRadius: px2dp(8),
    backgroundColor: '#E6FCEF',
  },
  tagText: { fontSize: px2dp(24), lineHeight: px2dp(34), fontWeight: 'bold', color: '#66C94C' },
});
