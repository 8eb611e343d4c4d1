/*
 * Builds a stack navigator on React Navigation's `StackRouter`. Each route in the state stays
 * mounted, and pages below the current index are only hidden, so they keep their local state while
 * covered.
 */
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ReactElement, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { onBackKey } from '@/app/host';

type Options = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  object,
  EventMapBase,
  unknown
>;

/**
 * The stack navigator for browsers. Its pages are on top of each other, without the headers and transitions that phones
 * have.
 */
function Stack(options: Options): ReactElement {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder(StackRouter, options);
  useEffect(
    () =>
      onBackKey(() => {
        // The state is read at the key press, not taken from a render, so the handler needs no new
        // subscription after each move. On the bottom page, index 0, it returns false to report
        // that it did nothing.
        const canGoBack = navigation.getState().index > 0;
        if (canGoBack) navigation.goBack();
        return canGoBack;
      }),
    [navigation],
  );
  return (
    <NavigationContent>
      {state.routes.map((route, i) => (
        <View key={route.key} style={[StyleSheet.absoluteFill, i < state.index && styles.coveredPage]}>
          {descriptors[route.key].render()}
        </View>
      ))}
    </NavigationContent>
  );
}

export const createStack = createNavigatorFactory(Stack);

const styles = StyleSheet.create({ coveredPage: { display: 'none' } });
