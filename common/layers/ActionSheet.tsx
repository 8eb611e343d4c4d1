/*
 * Turns a list of actions into tappable rows inside a bottom sheet that has no title or buttons of
 * its own. A tap runs only that row's action, so an action that should also close the sheet must
 * call the page's `onClose` itself.
 */
import type { ReactNode } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import type { Action } from '../buttons/useGuardedPress';

import { BottomSheet } from './BottomSheet';

/**
 * `text` is also the row's React key and its screen reader label, so it must be unique within a
 * sheet, even where `content` is shown instead.
 */
type SheetAction = { text: string; content?: ReactNode; onClick: Action };

type ActionSheetProps = { visible: boolean; onClose: () => void; actions: readonly SheetAction[] };

function ActionRow({ text, content, onClick }: SheetAction) {
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={text} onPress={onClick} style={styles.row}>
      <Text style={styles.text}>{content ?? text}</Text>
    </Touchable>
  );
}

/** A sheet with a short list of actions. It stays open until the page hides it. */
export const ActionSheet = ({ visible, onClose, actions }: ActionSheetProps) => (
  <BottomSheet visible={visible} onClose={onClose}>
    {actions.map((action) => (
      <ActionRow key={action.text} {...action} />
    ))}
  </BottomSheet>
);

const styles = StyleSheet.create({
  row: {
    minHeight: Math.max(44, px2dp(88)),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopWidth: 1 / PixelRatio.get(),
    borderTopColor: Colors.border1,
  },
  text: { fontSize: px2dp(32), color: Colors.text5, textAlign: 'center' },
});
