import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';

import { Colors, phoneFont } from '@/app/theme';

import { AlertDialog } from '../dialogs/AlertDialog';
import { showDialog } from '../dialogs/dialogs';
import { hotUpdate } from '../services/hotUpdate';

/**
 * Asks the user before the app is reloaded, because everything typed on this page or on pages further down the stack
 * would be lost.
 */
async function confirmReload(reload: () => void) {
  const isConfirmed = await showDialog<boolean>((onClose) => (
    <AlertDialog
      title="温馨提示"
      confirmButton={{ text: '重新打开', onPress: () => onClose(true) }}
      cancelButton={{ text: '取消', onPress: () => onClose() }}
    >
      重新打开应用后才能显示此内容，未提交的内容将丢失
    </AlertDialog>
  ));
  if (isConfirmed) reload();
}

/**
 * Returns a view whose code is loaded when the view is first rendered. If loading fails, the user can tap the view to
 * try again.
 */
export function lazyView<Props extends { style?: StyleProp<ViewStyle>; height?: number }>(
  loadView: () => Promise<ComponentType<Props>>,
) {
  let LoadedView: ComponentType<Props> | undefined;

  return function LazyView(props: Props) {
    const [state, setState] = useState<'loading' | 'failed' | 'retrying' | 'loaded'>('loading');
    useEffect(() => {
      if (state !== 'loading' && state !== 'retrying') return;
      let isMounted = true;
      loadView().then(
        (view) => {
          LoadedView = view;
          if (isMounted) setState('loaded');
        },
        async () => {
          if (state === 'retrying') await hotUpdate.reloadWebApp((reload) => void (isMounted && confirmReload(reload)));
          if (isMounted) setState('failed');
        },
      );
      return () => {
        isMounted = false;
      };
    }, [state]);

    if (LoadedView) return <LoadedView {...props} />;
    return (
      <Pressable
        style={[styles.placeholder, { height: props.height }, props.style]}
        onPress={() => setState((previous) => (previous === 'failed' ? 'retrying' : previous))}
      >
        {state === 'failed' ? (
          <Text allowFontScaling={false} style={styles.text}>
            加载失败，点击重试
          </Text>
        ) : (
          <ActivityIndicator color={Colors.primary4} />
        )}
      </Pressable>
    );
  };
}

const styles = StyleSheet.create({
  placeholder: { alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, color: Colors.text4, fontFamily: phoneFont },
});
