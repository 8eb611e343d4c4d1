/*
 * Wraps a dynamically fetched component in a placeholder that shows a spinner, or a retry text
 * after a failure. The effect runs the fetch and stores the component outside React's state, and
 * the state change then triggers the render that swaps it in.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';

import { Colors } from '@/app/theme';

/** A view whose code is fetched when it is drawn for the first time. If that fails, a tap tries again. */
export function onDemand<Props extends { style?: StyleProp<ViewStyle>; height?: number }>(
  fetchView: () => Promise<ComponentType<Props>>,
) {
  // Shared by all instances from one `onDemand` call, so later ones skip the spinner. Call
  // `onDemand` outside of rendering: each call creates a new component type with an empty cache.
  let Fetched: ComponentType<Props> | undefined;

  return function OnDemand(props: Props) {
    const [state, setState] = useState<'fetching' | 'failed' | 'there'>('fetching');
    useEffect(() => {
      // A tap after a failure sets "fetching" again, which reruns this effect. A tap during a
      // fetch changes nothing, so it starts no second one.
      if (state !== 'fetching') return;
      let isMounted = true;
      fetchView().then(
        (view) => {
          // Stored even if this instance is gone, so that the next one benefits. It must precede
          // `setState`, whose render reads it.
          Fetched = view;
          if (isMounted) setState('there');
        },
        () => isMounted && setState('failed'),
      );
      return () => {
        isMounted = false;
      };
    }, [state]);

    // Stays below the hooks, which have to run in every render. It tests the shared variable, not
    // `state`, so a fetch by another instance counts too.
    if (Fetched) return <Fetched {...props} />;
    // `props.style` comes last, so a height in it overrides `props.height`.
    return (
      <Pressable style={[styles.empty, { height: props.height }, props.style]} onPress={() => setState('fetching')}>
        {state === 'failed' ? (
          <Text style={styles.text}>加载失败，点击重试</Text>
        ) : (
          <ActivityIndicator color={Colors.primary4} />
        )}
      </Pressable>
    );
  };
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, color: Colors.text4 },
});
