/*
 * Draws a search field and, below it, one of several contents: a loading indicator, matching
 * types, an offer to add the typed name, earlier names or an empty state. All search state comes
 * from the parent through `goodsSearch`; this component only decides what to show for it. A tap on
 * a row reports the type through `onSelect` and then records its name in the history, while a tap
 * on an earlier name starts a new search.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Loading, QVEmpty, QVTag, SearchField, Text, Touchable } from '@/common';
import { HistoryHeader } from '@/common/search/HistoryHeader';
import { Picture } from '@/images';

import type { GoodsType, useGoodsSearch } from './useGoodsSearch';

type GoodsTypeSearchProps = { goodsSearch: ReturnType<typeof useGoodsSearch>; onSelect: (type: GoodsType) => unknown };

/**
 * `isNew` marks the row that offers an unknown name: it adds a plus icon and turns the tag blue.
 */
type TypeRowProps = { name: string; tag?: string; isNew?: boolean; onPress: () => unknown };

const TypeRow = ({ name, tag, isNew, onPress }: TypeRowProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.row}>
    <Text style={styles.name}>{name}</Text>
    {isNew ? <Picture name="iconAddBlue" size={px2dp(28)} /> : null}
    {tag ? <QVTag name={tag} type={isNew ? 'blue' : 'default'} /> : null}
  </Touchable>
);

/** Searches for types of goods by name, and suggests names that were selected before. */
export function GoodsTypeSearch({ goodsSearch, onSelect }: GoodsTypeSearchProps) {
  const { text, changeText, results, loading, recentNames } = goodsSearch;

  async function selectType(selectedType: GoodsType) {
    // The parent gets the type before the history is written, so the selection does not wait for
    // storage.
    onSelect(selectedType);
    await goodsSearch.addRecentName(selectedType.name);
  }

  // This must be null, not an empty fragment, when there are no names, because `renderContent`
  // falls back to the empty state with `??`.
  const searchHistory = recentNames.length ? (
    <>
      <HistoryHeader needsConfirmation onClear={goodsSearch.clearRecentNames} />
      <View style={styles.tags}>
        {recentNames.map((name) => (
          <Touchable
            key={name}
            accessibilityRole="button"
            onPress={() => goodsSearch.searchAgain(name)}
            style={styles.tag}
          >
            <Text style={styles.tagText}>{name}</Text>
          </Touchable>
        ))}
      </View>
    </>
  ) : null;
  // Rows found for an empty text, which needs `showsAllByDefault`, are listed below the history;
  // rows found for a name replace it.
  function renderContent() {
    // The indicator appears only if there are no rows yet. Otherwise the rows of the previous
    // search stay visible until the new reply arrives.
    if (loading && !results.rows.length) return <Loading />;
    if (results.rows.length) {
      return (
        <>
          {results.text ? null : searchHistory}
          {results.rows.map((row) => (
            <TypeRow key={row.id} name={row.name} tag={row.pname} onPress={() => selectType(row)} />
          ))}
        </>
      );
    }
    // While the user is still typing, `results.text` is outdated and must not be offered.
    if (results.text && results.text === text.trim()) {
      // Only the name is filled in, since there is no id or parent type for it. For example,
      // typing "线材 " with a trailing space searches for "线材"; the trimmed text equals
      // `results.text`, so "线材" is offered.
      const newType = { id: '', name: results.text, pid: '', pname: '' };
      return <TypeRow name={results.text} tag="添加到货物名称" isNew onPress={() => selectType(newType)} />;
    }
    // This is reached before the first search, after the text was cleared, and while a text
    // without matches is being changed.
    return searchHistory ?? <QVEmpty emptyImg="empty03" desc="暂无历史搜索记录~" boxStyle={styles.empty} />;
  }
  return (
    <>
      <View style={styles.search}>
        <SearchField
          value={text}
          placeholder="请输入货物名称搜索"
          onChangeText={changeText}
          onClear={() => changeText('')}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {renderContent()}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  search: { height: px2dp(95), flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(32) },
  content: { paddingHorizontal: px2dp(32), paddingBottom: px2dp(40) },
  row: {
    minHeight: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20) },
  tag: {
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(14),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  tagText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  empty: { marginTop: px2dp(80) },
});
