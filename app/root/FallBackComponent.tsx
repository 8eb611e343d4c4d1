/*
 * Draws what `ErrorBoundary` shows in place of its children: the error's message, or a general
 * text if that is missing or empty, and a button that calls `resetErrorBoundary`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { Button, QVEmpty } from '@/common';

/**
 * `error` is unknown, because code can throw any value, even `undefined`.
 */
type FallBackProps = { error: unknown; resetErrorBoundary: () => void };

/** Replaces a page that could not be drawn. */
export const FallBackComponent = ({ error, resetErrorBoundary }: FallBackProps) => (
  <View style={styles.page}>
    <QVEmpty emptyImg="empty03" desc={(error as Error | undefined)?.message || '页面加载出错啦'} />
    <Button.Submit text="重新加载" onClick={resetErrorBoundary} boxStyle={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.fill4, padding: 24 },
  button: { marginTop: 24, width: 160, height: 44, borderRadius: 22 },
});
