import { StyleSheet } from 'react-native';

import { Text } from '../base/Text';

/** Shows text with the first match of the search in another colour. */
export function HighlightedText({ text, search }: { text: string; search: string }) {
  const at = search ? text.indexOf(search) : -1;
  if (at < 0) return text;
  return (
    <>
      {text.slice(0, at)}
      <Text style={styles.found}>{search}</Text>
      {text.slice(at + search.length)}
    </>
  );
}

const styles = StyleSheet.create({ found: { color: '#EF9730' } });
