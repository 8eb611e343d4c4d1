/*
 * Holds a list of entries in local state and draws the same fields for each of them. Every edit,
 * addition or removal goes through updateEntries, which also announces the whole list as a draft.
 * Submitting is a separate step that sends another event with the same type and then leaves the
 * page, so a receiver can tell typed text from submitted text.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goBack, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { isIncomplete } from '../application';

import { ContractFormRow, type ContractFormRowProps } from './ContractFormRow';

/**
 * Name links a field to the key under which each entry stores its text.
 */
type Field<Name extends string> = Pick<ContractFormRowProps, 'title' | 'keyboardType'> & { name: Name };

type EntryListFormProps<Name extends string> = {
  /** Shown before the number of each entry. */
  title: string;
  addButtonText: string;
  /**
   * The fields are drawn in this order, and their names also make up the blank entry.
   */
  fields: readonly Field<Name>[];
  /** The entries that the user made earlier. */
  initialEntries: readonly Record<Name, string>[];
  notice?: ReactNode;
  /** The number of this form (1 to 4) in the company's application for a contract. */
  type: number;
};

/** A form for several entries with the same fields, such as a company's accounts. It always has at least one entry. */
export function EntryListForm<Name extends string>({
  title,
  fields,
  initialEntries,
  type,
  ...props
}: EntryListFormProps<Name>) {
  type Entry = Record<Name, string>;
  // Fields named cardNo and openingBank give { cardNo: '', openingBank: '' }. The object can be
  // added repeatedly, because setField copies an entry instead of changing it.
  const emptyEntry = Object.fromEntries(fields.map(({ name }) => [name, ''])) as Entry;
  // Read on the first render only. An empty list becomes one blank entry, and as the first entry
  // has no delete button, the list can't become empty later.
  const [entries, setEntries] = useState<readonly Entry[]>(initialEntries.length ? initialEntries : [emptyEntry]);

  // Sends all entries each time, even incomplete ones, so the receiver can replace its draft as a
  // whole.
  function updateEntries(params: readonly Entry[]) {
    setEntries(params);
    sendDeviceEvent('contractDraftChanged', { type, params });
  }
  // Entries are known by position: with two entries, index 1 replaces the second and keeps the
  // first. After a removal, the later ones move up and get new numbers.
  const setField = (entryIndex: number, name: Name, text: string) =>
    updateEntries(entries.map((entry, index) => (index === entryIndex ? { ...entry, [name]: text } : entry)));
  function submit() {
    // One incomplete entry stops the whole submission, and the user stays on the form.
    if (entries.some(isIncomplete)) return tip('请填写完整信息');
    sendDeviceEvent('getContractSubmitInfo', { type, params: entries });
    goBack();
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled">
        {props.notice}
        {entries.map((entry, entryIndex) => (
          <View key={entryIndex}>
            <View style={styles.head}>
              <Text style={styles.title}>{`${title}${entryIndex + 1}`}</Text>
              {entryIndex > 0 ? (
                <Touchable
                  accessibilityRole="button"
                  onPress={() => updateEntries(entries.filter((_, index) => index !== entryIndex))}
                  style={styles.button}
                >
                  <Picture name="iconDeleteCircleRed" size={px2dp(32)} />
                  <Text style={styles.removeText}>删除</Text>
                </Touchable>
              ) : null}
            </View>
            {fields.map(({ name, ...field }) => (
              <ContractFormRow
                key={name}
                {...field}
                required
                value={entry[name]}
                onChange={(text) => setField(entryIndex, name, text)}
              />
            ))}
          </View>
        ))}
        <Touchable
          accessibilityRole="button"
          onPress={() => updateEntries([...entries, emptyEntry])}
          style={[styles.button, styles.addButton]}
        >
          <Picture name="iconAddGreen" />
          <Text style={styles.addButtonText}>{props.addButtonText}</Text>
        </Touchable>
      </ScrollView>
      <BottomSubmitBar title="提交信息" onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: px2dp(24) },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  button: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  removeText: { fontSize: px2dp(28), color: Colors.danger4 },
  addButton: { justifyContent: 'center', padding: px2dp(28), marginVertical: px2dp(20), backgroundColor: Colors.fill1 },
  addButtonText: { fontSize: px2dp(30), color: Colors.success4 },
});
