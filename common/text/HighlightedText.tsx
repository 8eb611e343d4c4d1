import { StyleSheet } from 'react-native';

import { Text } from '../base/Text';

/** Shows text with the first match of the search in another colour. */
export function HighlightedText({ text, search }: { text: string; search: string }) {
  const matchIndex = search ? text.indexOf(search) : -1;
  if (matchIndex < 0) return text;
  return (
    <>
      {text.slice(0, matchIndex)}
      <Text style={styles.match}>{search}</Text>
      {text.slice(matchIndex + search.length)}
    </>
  );
}

const styles = StyleSheet.create({ match: { color: '#EF9730' } });
