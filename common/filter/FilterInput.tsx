/*
 * Puts a QVSearchBar into a titled Section. The title and the styles are taken out of the props,
 * and the rest, such as value and onChange, goes to the search bar unchanged.
 */
import { type Ref, useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useHandle } from '@/app/host';
import { px2dp } from '@/app/theme';

import { QVSearchBar, type SearchBarHandle } from '../search/QVSearchBar';

import { Section, type SectionTitleProps } from './Section';

type FilterInputProps = SectionTitleProps & {
  ref?: Ref<SearchBarHandle>;
  value?: string;
  placeholder?: string;
  onChange?: (text: string) => unknown;
  style?: StyleProp<ViewStyle>;
  inpStyle?: StyleProp<ViewStyle>;
};

/** A filter section with a search field. */
export function FilterInput({ ref, title, subTit, style, inpStyle, ...searchBarProps }: FilterInputProps) {
  const searchBarRef = useRef<SearchBarHandle>(null);
  // The caller's ref gets only this handle, not the search bar itself. The optional call makes
  // clear do nothing while no search bar is mounted.
  useHandle(ref, { clear: () => searchBarRef.current?.clear() });
  return (
    <Section title={title} subTit={subTit} style={style}>
      <QVSearchBar ref={searchBarRef} {...searchBarProps} style={styles.bar} inputStyle={[styles.field, inpStyle]} />
    </Section>
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: '1%' },
  field: { backgroundColor: '#EBEBEB', borderRadius: px2dp(35) },
});
