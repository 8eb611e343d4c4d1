/*
 * Draws a dimmed backdrop and a panel of checkboxes for groups over the vehicle list. The panel
 * holds no state: `FleetVehicleFilter` calls `useFleetCriteria` and spreads its result into the
 * props, so whatever the hook keeps outlives the panel when it is closed and unmounted. Presses go
 * to the hook's functions, and `groups` and `favouriteLabel` come down again with the next render.
 * Closing is separate and goes through `onClose`.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { useBackKeyWhile } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { RetryButton, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { useFleetCriteria } from './useFleetCriteria';

/**
 * Taken from the hook's return type, so a function renamed or removed there shows up here as a
 * type error.
 */
type FleetGroupPanelProps = ReturnType<typeof useFleetCriteria> & { onClose: () => void };

/**
 * A panel on top of the list, in which the user selects groups of vehicles. One selection can be saved as the
 * favourite.
 */
export function FleetGroupPanel({ groups, favouriteLabel, onClose, ...actions }: FleetGroupPanelProps) {
  // A plain `true` is enough because `FleetVehicleFilter` mounts the panel just while it is open.
  // If the panel were kept mounted but hidden, the condition would have to follow its visibility.
  useBackKeyWhile(true, onClose);
  // A plain function, not a component: a component defined here would be a new type on each
  // render, and React would remount the buttons. The star depends on the label text, so a change
  // to 设为常用 must be made both here and in the call below.
  const renderButton = (text: string, onPress: () => unknown, style?: object) => (
    <Touchable accessibilityRole="button" onPress={onPress} style={styles.button}>
      {text === '设为常用' ? <Picture name="iconStarYellow" size={px2dp(28)} /> : null}
      <Text style={[styles.buttonText, style]}>{text}</Text>
    </Touchable>
  );
  // The backdrop comes before the panel, so the panel is drawn above it and takes the touches in
  // its own area. Groups are keyed and toggled by name, so names must be unique in the list.
  return (
    <View style={styles.overlay}>
      <Pressable accessibilityLabel="关闭筛选" onPress={onClose} style={styles.backdrop} />
      <View style={styles.panel}>
        {favouriteLabel ? (
          <View style={styles.favourite}>
            <Touchable accessibilityRole="button" onPress={actions.applyFavourite} style={styles.favouriteButton}>
              <Picture name="iconStarYellow" size={px2dp(32)} />
              <Text style={styles.favouriteText}>{favouriteLabel}</Text>
            </Touchable>
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="清除常用"
              hitSlop={12}
              onPress={actions.clearFavourite}
            >
              <Picture name="iconClearGray" size={px2dp(32)} />
            </Touchable>
          </View>
        ) : null}
        <ScrollView contentContainerStyle={styles.content}>
          <Text style={styles.title}>分组</Text>
          <View style={styles.groups}>
            {actions.retry ? <RetryButton onRetry={actions.retry} /> : null}
            {groups.map(({ name, checked }) => (
              <Touchable
                key={name}
                accessibilityRole="checkbox"
                aria-checked={checked}
                onPress={() => actions.toggleGroup(name)}
                style={[styles.group, checked && styles.selectedGroup]}
              >
                <Text style={[styles.groupText, checked && styles.selectedText]}>{name}</Text>
              </Touchable>
            ))}
          </View>
        </ScrollView>
        <View style={styles.buttons}>
          {renderButton('设为常用', actions.saveAsFavourite)}
          <View style={styles.divider} />
          {renderButton('重置', actions.reset)}
          {renderButton('确定', actions.submit, styles.confirmText)}
        </View>
      </View>
    </View>
  );
}

/**
 * `top` leaves the tabs and the search uncovered and must follow their height. `maxHeight` caps
 * the panel, and the groups scroll inside it while the buttons below stay in view.
 */
const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: px2dp(170), left: 0, right: 0, bottom: 0, zIndex: 1 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.4)' },
  panel: { maxHeight: px2dp(700), backgroundColor: Colors.fill1 },
  favourite: { flexDirection: 'row', alignItems: 'center', padding: px2dp(24) },
  favouriteButton: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  favouriteText: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold' },
  content: { padding: px2dp(24) },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  groups: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16), marginTop: px2dp(16) },
  group: {
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(12),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  selectedGroup: { backgroundColor: '#FFF6E5' },
  groupText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  selectedText: { color: '#B7791F' },
  buttons: {
    height: px2dp(96),
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  button: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(8),
  },
  buttonText: { fontSize: px2dp(28), color: Colors.text4 },
  divider: { width: StyleSheet.hairlineWidth, height: px2dp(40), backgroundColor: Colors.border2 },
  confirmText: { fontWeight: 'bold', color: Colors.primary4 },
});
