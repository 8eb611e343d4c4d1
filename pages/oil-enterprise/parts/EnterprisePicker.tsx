/*
 * Lets the user find a company by typing part of its name, and reports the tapped one to the
 * parent. The typed text is debounced and trimmed before it reaches `load`, whose reply fills the
 * list. The selection lives in the parent: a tap calls `onSelect`, and the row is marked once
 * `selectedReceiver` comes back with the same id.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, QVSearchBar, Text, Touchable, useDebouncedValue, useServerData } from '@/common';
import { Picture } from '@/images';

import type { Receiver } from '../apiTypes';

/**
 * The account id wins if both are present: { enterpriseAccountId: "7", enterpriseId: "3" } gives
 * "7". With neither, the result is undefined, which callers have to handle.
 */
export const receiverIdOf = ({ enterpriseAccountId, enterpriseId }: Receiver) => enterpriseAccountId ?? enterpriseId;

type EnterprisePickerProps = {
  placeholder: string;
  load: (entName: string) => Promise<ServerReply<Receiver[] | null>>;
  selectedReceiver?: Receiver;
  onSelect: (receiver: Receiver) => void;
  /**
   * Shown if the list is empty, even if the user has not searched. Without it, an empty list shows a message only after
   * a search.
   */
  emptyText?: string;
};

/** Searches for companies by name and lets the user select one. */
export function EnterprisePicker({ placeholder, load, selectedReceiver, onSelect, emptyText }: EnterprisePickerProps) {
  const [text, setText] = useState('');
  // Trimming comes after the debounce, so " abc " is searched as "abc", and blanks alone count as
  // no search.
  const searchText = useDebouncedValue(text).trim();
  const { data, loading, failed, failureReason, reload } = useServerData(load, searchText);
  // `extraData` makes the list draw its rows again when only the selection changes, since `data`
  // stays the same then. Receivers without an id fall back to their index as key.
  return (
    <View style={styles.box}>
      <QVSearchBar placeholder={placeholder} onChange={setText} />
      <FlatList
        data={data ?? []}
        extraData={selectedReceiver}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(receiver, index) => receiverIdOf(receiver) ?? String(index)}
        renderItem={({ item }) => {
          // The middle check matters for receivers without an id: two undefined ids would be
          // equal, and every such row would look selected.
          const isSelected = Boolean(
            selectedReceiver && receiverIdOf(selectedReceiver) && receiverIdOf(item) === receiverIdOf(selectedReceiver),
          );
          return (
            <Touchable
              accessibilityRole="radio"
              aria-checked={isSelected}
              onPress={() => onSelect(item)}
              style={styles.row}
            >
              <Text numberOfLines={2} style={styles.name}>
                {item.entName}
              </Text>
              {isSelected ? <Picture name="iconSuccessBlueCircle" size={px2dp(36)} /> : null}
            </Touchable>
          );
        }}
        ListEmptyComponent={
          loading ? (
            <Loading />
          ) : failed ? (
            <LoadFailed reason={failureReason} onRetry={reload} />
          ) : emptyText || searchText ? (
            <QVEmpty emptyImg="empty01" desc={emptyText ?? '暂无搜到相关信息'} />
          ) : null
        }
        style={styles.box}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  row: {
    minHeight: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    marginHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
});
