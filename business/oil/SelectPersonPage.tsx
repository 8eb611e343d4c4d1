import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import {
  BottomSubmitBar,
  LoadFailed,
  Loading,
  QVEmpty,
  QVHeader,
  QVSearchBar,
  Text,
  Touchable,
  useDebouncedValue,
  useServerData,
} from '@/common';
import { Picture } from '@/images';

export type Person = { userId?: string; userName?: string; mobile?: string; uniqueKey?: string };

type OilCardCheckItemProps = { item: Person & { check?: boolean }; checkFn: () => unknown };

/** One person in a list, with a check mark if selected. */
export const OilCardCheckItem = ({ item, checkFn }: OilCardCheckItemProps) => (
  <Touchable accessibilityRole="radio" aria-checked={Boolean(item.check)} onPress={checkFn} style={styles.row}>
    <Text style={styles.name}>{item.userName}</Text>
    <Text numberOfLines={1} style={styles.mobile}>{`(${item.mobile ?? ''})`}</Text>
    {item.check ? <Picture name="iconSuccessBlueCircle" size={px2dp(36)} /> : null}
  </Touchable>
);

type SelectPersonPageProps<Someone> = {
  title: string;
  placeholder: string;
  /** The person who is selected when the page opens. */
  initialPerson?: Person;
  /** The label in front of the selected person's name, such as "管理员：". */
  selectionLabel?: string;
  /** Shown while nobody is selected. */
  noSelectionText: string;
  note?: string;
  emptyText?: string;
  /** Whether to hide the submit button while the search field contains text. */
  hidesSubmitWhileSearching?: boolean;
  loadPeople: (search: string) => Promise<ServerReply<Someone[]>>;
  onSubmit: (person?: Someone) => unknown;
};

const isSame = (one?: Person, other?: Person) => Boolean(one?.userId) && one?.userId === other?.userId;

/** Lets the user select one of many people. A tap on a search result selects that person and ends the search. */
export function SelectPersonPage<Someone extends Person>({
  title,
  loadPeople,
  onSubmit,
  ...props
}: SelectPersonPageProps<Someone>) {
  const [chosen, setChosen] = useState(props.initialPerson as Someone | undefined);
  const [typed, setTyped] = useState('');
  const [searches, setSearches] = useState(0);
  const settled = useDebouncedValue(typed).trim();
  const search = typed && settled;
  const { data: people, loading, failed, failureReason, reload } = useServerData(() => loadPeople(search), search);

  function choose(person: Someone) {
    setChosen(person);
    setTyped('');
    setSearches(searches + 1);
  }
  return (
    <View style={styles.page}>
      <QVHeader title={title} />
      <QVSearchBar key={searches} placeholder={props.placeholder} onChange={setTyped} />
      <View style={styles.chosen}>
        <Text style={styles.text}>{props.selectionLabel ?? '已选择：'}</Text>
        {chosen?.userId ? (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={`取消选择 ${chosen.userName ?? ''}`}
            onPress={() => setChosen(undefined)}
            style={styles.chip}
          >
            <Text numberOfLines={1} ellipsizeMode="head" style={styles.chipText}>
              {`${chosen.userName ?? ''}（${chosen.mobile ?? ''}）`}
            </Text>
            <Picture name="iconCloseBlue" />
          </Touchable>
        ) : (
          <Text style={styles.grey}>{props.noSelectionText}</Text>
        )}
      </View>
      {props.note ? <Text style={styles.note}>{props.note}</Text> : null}
      {search && people?.length ? <Text style={styles.note}>{`共搜索到${people.length}个结果`}</Text> : null}
      <FlatList
        data={people ?? []}
        extraData={chosen}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        getItemLayout={(_, index) => ({ length: px2dp(100), offset: px2dp(100) * index, index })}
        keyExtractor={({ uniqueKey, userId }, index) => uniqueKey ?? userId ?? String(index)}
        renderItem={({ item }) => (
          <OilCardCheckItem item={{ ...item, check: isSame(item, chosen) }} checkFn={() => choose(item)} />
        )}
        ListEmptyComponent={
          loading ? (
            <Loading />
          ) : failed ? (
            <LoadFailed reason={failureReason} onRetry={reload} />
          ) : (
            <QVEmpty emptyImg="empty01" desc={search ? '未搜索到相关结果' : (props.emptyText ?? '暂无记录')} />
          )
        }
        style={styles.list}
      />
      {props.hidesSubmitWhileSearching && typed ? null : (
        <BottomSubmitBar title="提交" onSubmit={() => onSubmit(chosen)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  list: { flex: 1 },
  row: {
    height: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    marginLeft: px2dp(32),
    paddingRight: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { fontSize: px2dp(30), color: Colors.text6 },
  mobile: { flex: 1, fontSize: px2dp(28), color: Colors.text3 },
  chosen: { height: px2dp(88), flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(32) },
  text: { fontSize: px2dp(28), color: Colors.text5 },
  grey: { fontSize: px2dp(28), color: Colors.text3 },
  chip: {
    flexShrink: 1,
    height: px2dp(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(30),
    backgroundColor: Colors.primary1,
  },
  chipText: { flexShrink: 1, fontSize: px2dp(28), color: Colors.primary4 },
  note: {
    paddingHorizontal: px2dp(32),
    paddingBottom: px2dp(16),
    fontSize: px2dp(24),
    lineHeight: px2dp(34),
    color: Colors.text3,
  },
});
