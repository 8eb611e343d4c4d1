import { type ReactElement, useEffect, useRef, useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';

import { px2dp, text3 } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { Loading } from '../loading/Loading';

import { groupByInitial, type LetterSection } from './groupByInitial';
import { ListRow } from './ListRow';
import { RowSlot, RowSlots } from './rowSlots';

type AlphabetSectionListProps<Row> = {
  source: readonly Row[];
  /** The field to group by. */
  firstWord?: string;
  renderItem: (info: { item: Row; index: number }) => ReactElement | null;
  renderEmpty: () => ReactElement;
  /** Shows the initials on the right, so that the user can jump to a section of a long list. */
  isShowIndexes?: boolean;
};

/** A list with one section per initial. */
export function AlphabetSectionList<Row extends object>({
  source,
  firstWord = 'name',
  renderItem,
  renderEmpty,
  isShowIndexes = true,
}: AlphabetSectionListProps<Row>) {
  const [sections, setSections] = useState<LetterSection<Row>[] | null>(null);
  const listRef = useRef<SectionList<Row, LetterSection<Row>>>(null);
  useEffect(() => {
    let isCurrent = true;
    void groupByInitial(source, firstWord).then((newSections) => isCurrent && setSections(newSections));
    return () => {
      isCurrent = false;
    };
  }, [source, firstWord]);

  if (!sections) return <Loading />;
  return (
    <RowSlots rows={[sections]}>
      {/* A `RowSlot` ignores taps for a moment when its content changes. This one contains the whole list, because a
          new or removed row moves all rows below it, including those in other sections. */}
      <RowSlot item={sections} index={0} style={styles.fill}>
        <SectionList
          ref={listRef}
          sections={sections}
          renderItem={({ item, index }) => (
            <ListRow row={item} index={index} renderRow={(row) => renderItem({ item: row, index })} />
          )}
          renderSectionHeader={({ section }) => <Text style={styles.title}>{section.title}</Text>}
          keyExtractor={(_, index) => String(index)}
          ItemSeparatorComponent={() => <View style={styles.line} />}
          ListEmptyComponent={renderEmpty()}
          initialNumToRender={300}
          keyboardShouldPersistTaps="handled"
          onScrollToIndexFailed={() => {}}
        />
        {isShowIndexes && sections.length > 0 ? (
          <View style={styles.letters}>
            {sections.map(({ title }, sectionIndex) => (
              <Touchable
                key={title}
                accessibilityRole="button"
                onPress={() => listRef.current?.scrollToLocation({ sectionIndex, itemIndex: 0 })}
                style={styles.letter}
              >
                <Text style={styles.letterText}>{title}</Text>
              </Touchable>
            ))}
          </View>
        ) : null}
      </RowSlot>
    </RowSlots>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  title: { height: px2dp(48), paddingLeft: px2dp(32), lineHeight: px2dp(48), backgroundColor: '#F9F9FB' },
  line: {
    height: StyleSheet.hairlineWidth,
    marginHorizontal: px2dp(32),
    backgroundColor: '#DDD',
  },
  letters: { position: 'absolute', top: '10%', right: px2dp(10) },
  letter: { width: px2dp(60), alignItems: 'center' },
  letterText: { fontSize: px2dp(28), color: text3 },
});
