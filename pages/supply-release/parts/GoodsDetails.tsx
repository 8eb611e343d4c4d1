/*
 * Shows the chosen goods and lets the user set their packaging, amount and unit. The values belong
 * to the parent; taps and typing are reported through callbacks and nothing is stored here. A
 * packaging type with an empty id stands for packaging in the user's own words, and selecting it
 * opens an extra input. Tapping the goods row leads back to the search.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _, BoxInput, Text, Touchable } from '@/common';
import { Tiles } from '@/common/picking/Tiles';
import { Picture } from '@/images';

import type { NamedItem, Unit } from '../sourceForm';

/** A packaging type; `hot` marks the most common one. */
export type PackagingType = { id: string; name: string; count?: number | null; hot?: boolean };
/**
 * Both fields stay text while they are edited, so that an unfinished number such as '1.' isn't
 * lost.
 */
type GoodsInput = { packaging: string; weight: string };

type GoodsDetailsProps = {
  goodsType: NamedItem;
  /** Called to go back to the search. */
  change: () => unknown;
  packagingTypes: PackagingType[];
  /**
   * Has to be the same object as one of `packagingTypes`, because the tiles compare by reference:
   * a copy with equal fields would leave every tile unselected. Undefined means that nothing is
   * selected yet.
   */
  packagingType?: PackagingType;
  setPackageType: (packagingType: PackagingType) => unknown;
  input: GoodsInput;
  /**
   * Receives just the field that changed, so the parent has to merge it into the input. Replacing
   * the whole input would lose the weight while the packaging is typed.
   */
  onInputChange: (change: Partial<GoodsInput>) => unknown;
  units: readonly Unit[];
  /**
   * Compared by `code`, unlike the packaging type, so an equal unit that is a different object,
   * such as one kept in the form, still shows as selected.
   */
  unit?: Unit;
  /**
   * Called with the whole unit that was tapped, not just its code.
   */
  sInfoFrom: (unit: Unit) => unknown;
};

/**
 * The star is fixed, so each field placed in a section is marked as required.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.title}>
      <Text style={styles.star}>*</Text>
      {title}
    </Text>
    {children}
  </View>
);

/** The fields for the packaging and the quantity of the selected goods. */
export const GoodsDetails = ({
  goodsType,
  packagingTypes,
  packagingType,
  input,
  onInputChange,
  units,
  ...props
}: GoodsDetailsProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
    <Section title="货物类型">
      <Touchable accessibilityRole="button" onPress={props.change} style={styles.goods}>
        <Text style={styles.name}>{goodsType.name}</Text>
        <Text style={styles.link}>重新选择</Text>
        <Picture name="iconRightBlue" size={px2dp(24)} />
      </Touchable>
    </Section>
    <Section title="包装方式">
      <Tiles
        isSingleChoice
        options={packagingTypes}
        isSelected={(option) => option === packagingType}
        onPress={props.setPackageType}
        renderMark={({ hot }) => (hot ? <Text style={styles.hot}>常用</Text> : null)}
      />
      {packagingType && !packagingType.id ? (
        <BoxInput
          value={input.packaging}
          onChangeText={(text) => onInputChange({ packaging: text })}
          maxLength={10}
          placeholder="请描述包装方式，10个字以内"
        />
      ) : null}
    </Section>
    <Section title="货量">
      <BoxInput
        value={input.weight}
        onChangeText={(text) => onInputChange({ weight: _.clearNoNum(text) })}
        keyboardType="decimal-pad"
        placeholder="请输入货量"
      />
      <Tiles
        isSingleChoice
        options={units}
        isSelected={({ code }) => code === props.unit?.code}
        onPress={props.sInfoFrom}
      />
    </Section>
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: px2dp(32), paddingBottom: px2dp(40) },
  section: { marginTop: px2dp(28), gap: px2dp(20) },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  star: { color: Colors.danger4 },
  goods: {
    height: px2dp(92),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  name: { flex: 1, fontSize: px2dp(30), color: Colors.text6 },
  link: { marginRight: px2dp(4), fontSize: px2dp(26), color: Colors.primary4 },
  hot: { marginLeft: px2dp(8), fontSize: px2dp(20), color: Colors.warning4 },
});
