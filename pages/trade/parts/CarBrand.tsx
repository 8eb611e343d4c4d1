/*
 * Walks the user down a tree of trucks one level at a time, with text fields as an alternative for
 * the levels still open. Everything chosen or typed lives in `levels`, a local draft that reaches
 * the parent only when the confirm button is pressed. The helpers from `saleForm` derive the rest
 * from that draft: the path chosen so far, the nodes to list next and the state one step back.
 * Visibility belongs to the parent, so the draft can outlive a closed sheet as long as the
 * component stays mounted.
 */
import { useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, fileUrlOf, Image, LoadFailed, Text, Touchable, WideButton } from '@/common';
import { QVInput } from '@/common/forms/QVInput';
import { Picture } from '@/images';

import {
  type BrandLevel,
  type BrandNode,
  emptyBrandLevels,
  getNextNodes,
  getSelectedLevels,
  selectNode,
  stepBack,
} from '../saleForm';

type CarBrandProps = {
  brandModelVisible: boolean;
  /**
   * Called here only with false, since the parent opens the sheet.
   */
  setBrandModelVisible: (isShown: boolean) => unknown;
  /** Empty if the tree has not loaded. */
  brandModelTree: readonly BrandNode[];
  /**
   * Offered as the retry action when the list is empty because the whole tree is empty.
   */
  onReload: () => unknown;
  /** Why the tree has not loaded, if the platform gave a reason. */
  failureReason?: string;
  /**
   * Receives the complete array of levels, including those without a selection, so the receiver
   * has to cope with a partial choice.
   */
  setCarBrandOptions: (levels: readonly BrandLevel[]) => unknown;
};

/** A sheet for selecting the brand, series and year of a truck. The user can type whatever is missing from the tree. */
export function CarBrand({ brandModelVisible, setBrandModelVisible, brandModelTree, ...props }: CarBrandProps) {
  // Starts from the shared `emptyBrandLevels` constant, which is also used for resetting. Updates
  // must build new arrays and objects instead of changing these in place.
  const [levels, setLevels] = useState(emptyBrandLevels);
  const [isManualEntry, setIsManualEntry] = useState(false);
  // Derived on each render instead of being stored, so it can't get out of step with `levels`.
  const selectedLevels = getSelectedLevels(levels);
  // The number of selected levels doubles as the index of the next one, which relies on levels
  // being filled from the front. With one level selected this is `levels.at(1)`. Once all are
  // selected the index is past the end and the result is undefined, which hides the prompt and the
  // link to manual entry.
  const nextLevel = levels.at(selectedLevels.length);
  // Hides the sheet but keeps the draft, so reopening it shows the same step. The close icon and
  // the confirm button use this, while the sheet's own `onClose` goes through `closeAndReset`.
  const close = () => setBrandModelVisible(false);

  function closeAndReset() {
    close();
    setLevels(emptyBrandLevels);
    setIsManualEntry(false);
  }
  // Leaving manual entry counts as a step of its own: the first press returns to the list and
  // leaves `levels` as it is, including typed names. Only a press in list mode undoes a selection.
  function handleBack() {
    if (isManualEntry) setIsManualEntry(false);
    else setLevels(stepBack(levels));
  }
  // The draft is not cleared here, so the user can reopen the sheet and adjust the confirmed
  // choice.
  function confirm() {
    props.setCarBrandOptions(levels);
    close();
  }
  // `levelIndex` counts from the start of `levels`, but the form shows only the open levels, so
  // its fields add the number of selected ones. With one level selected, the first field has index
  // 0 and writes to level 1. The updater works on the previous state, so quick successive edits
  // don't overwrite each other, and only the edited level is copied.
  const setTypedName = (levelIndex: number, inputName: string) =>
    setLevels((previous) =>
      previous.map((brandLevel, index) => (index === levelIndex ? { ...brandLevel, inputName } : brandLevel)),
    );

  // The body is either the manual form or the list of next nodes, while the header, path and
  // footer stay. The back button appears only if there is something to go back from. Separators
  // follow the first two path entries only, as nothing comes after the third.
  return (
    <BottomSheet visible={brandModelVisible} onClose={closeAndReset} height={px2dp(1100)}>
      <View style={styles.header}>
        <Text style={styles.title}>品牌车型</Text>
        {selectedLevels.length || isManualEntry ? (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="上一步"
            onPress={handleBack}
            style={[styles.iconButton, styles.backButton]}
          >
            <Picture name="go-back" size={px2dp(36)} />
          </Touchable>
        ) : null}
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          onPress={close}
          style={[styles.iconButton, styles.closeButton]}
        >
          <Picture name="icon_close_black" size={px2dp(36)} />
        </Touchable>
      </View>
      {selectedLevels.length ? (
        <View style={styles.path}>
          <Text style={styles.greyText}>已选择：</Text>
          {selectedLevels.map(({ name, title }, index) => (
            <View key={title} style={styles.pathLevel}>
              <Text numberOfLines={1} style={styles.selectedName}>
                {name}
              </Text>
              {index < 2 ? <Picture name="iconRightGray" size={px2dp(24)} /> : null}
            </View>
          ))}
          {nextLevel && !isManualEntry ? <Text style={styles.nextPrompt}>{nextLevel.defaultName}</Text> : null}
        </View>
      ) : null}
      {isManualEntry ? (
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.body}>
          {levels.slice(selectedLevels.length).map(({ title, inputName }, index) => (
            <View key={title} style={styles.field}>
              <Text style={styles.label}>{title}</Text>
              <QVInput
                accessibilityLabel={title}
                clearable
                border="none"
                value={inputName}
                placeholder={`请输入${title}`}
                onChangeText={(text) => setTypedName(selectedLevels.length + index, text)}
                style={styles.input}
              />
            </View>
          ))}
        </ScrollView>
      ) : (
        <>
          {nextLevel ? (
            <View style={styles.manualEntryHint}>
              <Text style={styles.greyText}>未找到我的车型?</Text>
              <Touchable accessibilityRole="button" hitSlop={12} onPress={() => setIsManualEntry(true)}>
                <Text style={styles.link}>手动录入</Text>
              </Touchable>
            </View>
          ) : null}
          <FlatList
            data={getNextNodes(brandModelTree, levels)}
            keyExtractor={({ id }) => String(id)}
            style={styles.body}
            ListEmptyComponent={
              brandModelTree.length ? null : <LoadFailed reason={props.failureReason} onRetry={props.onReload} />
            }
            renderItem={({ item, index }) => (
              <Touchable
                accessibilityRole="button"
                onPress={() => setLevels(selectNode(levels, item, index))}
                style={styles.row}
              >
                {selectedLevels.length ? null : <BrandLogo logo={item.logo} />}
                <Text style={styles.name}>{item.name}</Text>
              </Touchable>
            )}
          />
        </>
      )}
      <View style={styles.footer}>
        <WideButton text="确定" onClick={confirm} />
      </View>
    </BottomSheet>
  );
}

/**
 * Used only for rows of the first level, before anything is selected. A missing, null or empty
 * logo gives the default icon, so names stay aligned.
 */
const BrandLogo = ({ logo }: { logo?: string | null }) =>
  logo ? (
    <Image source={{ uri: fileUrlOf(logo) }} resizeMode="contain" style={styles.logo} />
  ) : (
    <Picture name="iconTruckSaleDefault" size={px2dp(64)} />
  );

/**
 * The icon buttons are positioned absolutely and are as high as the header, so the title stays
 * centred whether or not the back button is shown.
 */
const styles = StyleSheet.create({
  header: { height: px2dp(100), alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: px2dp(34), fontWeight: 'bold', color: Colors.text6 },
  iconButton: {
    position: 'absolute',
    top: 0,
    width: px2dp(100),
    height: px2dp(100),
    alignItems: 'center',
    justifyContent: 'center',
  },
  backButton: { left: 0 },
  closeButton: { right: 0 },
  path: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(32), paddingBottom: px2dp(20) },
  pathLevel: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(8), marginRight: px2dp(8) },
  greyText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  selectedName: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  nextPrompt: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  manualEntryHint: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(32),
    height: px2dp(72),
    backgroundColor: Colors.fill3,
  },
  link: { fontSize: px2dp(28), color: Colors.primary4 },
  body: { flex: 1 },
  row: {
    minHeight: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(24),
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  logo: { width: px2dp(64), height: px2dp(64) },
  name: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  field: { paddingHorizontal: px2dp(32), paddingTop: px2dp(28) },
  label: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  input: {
    height: px2dp(88),
    marginTop: px2dp(16),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill3,
  },
  footer: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(16) },
});
