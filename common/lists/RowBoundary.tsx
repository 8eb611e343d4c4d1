import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Text } from '../base/Text';

type RowBoundaryProps = { row: unknown; children: ReactNode };
type State = { row: unknown; isBroken: boolean };

/** A record that cannot be drawn costs its row, not the page. When it comes anew, it is tried again. */
export class RowBoundary extends Component<RowBoundaryProps, State> {
  state: State = { row: this.props.row, isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });
  static getDerivedStateFromProps = ({ row }: RowBoundaryProps, state: State) =>
    row === state.row ? null : { row, isBroken: false };

  componentDidCatch(error: unknown) {
    // Tests and the tools of browsers hear of it as of an error that nobody has caught.
    globalThis.reportError?.(error);
  }

  render() {
    if (!this.state.isBroken) return this.props.children;
    return (
      <View style={styles.row}>
        <Text style={styles.text}>该条记录无法显示</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, alignItems: 'center', padding: 16 },
  text: { fontSize: 13, color: Colors.text3 },
});
