/*
 * Shows a stored photo with its name below, or a text saying that nothing was uploaded. A press
 * passes the file id to the caller, which decides how to display it.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, Text, Touchable } from '@/common';

import { DocumentPhoto } from './DocumentPhoto';

/**
 * A null, missing or empty fileId means that there is no photo. The tile is then disabled and has
 * no accessibility label, so onClick never gets an empty id.
 */
type FileImageTileProps = { fileId?: string | null; title: string; onClick: (fileId: string) => unknown };

/** A stored photo of a certificate, with its name below. It can be viewed, but not replaced. */
export const FileImageTile = ({ fileId, title, onClick }: FileImageTileProps) => (
  <View>
    <Touchable
      accessibilityLabel={fileId ? title : undefined}
      disabled={!fileId}
      onPress={() => fileId && onClick(fileId)}
      style={styles.card}
    >
      {fileId ? <DocumentPhoto uri={fileUrlOf(fileId, 202)} /> : <Text style={styles.hint}>未上传</Text>}
    </Touchable>
    <Text style={styles.title}>{title}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: px2dp(330),
    height: px2dp(202),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  hint: { fontSize: px2dp(26), color: Colors.text3 },
  title: {
    marginTop: px2dp(12),
    fontSize: px2dp(26),
    lineHeight: px2dp(36),
    color: Colors.text4,
    textAlign: 'center',
  },
});
