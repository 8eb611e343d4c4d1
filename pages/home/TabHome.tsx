import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { TabActions, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { goTo, type ScreenProps, useAllScreens } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { EdgeToEdge, ScreenFrame, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { FeaturePlaceholderPage } from './FeaturePlaceholderPage';
import type { TabHomeName } from './routes';
import { type Tab, tabsOf } from './tabTable';

const Tabs = createBottomTabNavigator();

type TabBarProps = Pick<BottomTabBarProps, 'state' | 'navigation'> & { tabs: Tab[] };

const TabBar = observer(function TabBar({ tabs, state, navigation }: TabBarProps) {
  const { bottom } = useSafeAreaInsets();
  const { userStore, messageCenterStore } = useStore();
  const selectedTabName = state.routes[state.index].name;
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
      {tabs.map(({ name, title, icons, needsLogin, badgeField }) => {
        const isSelected = name === selectedTabName;
        return (
          <Touchable
            key={name}
            accessibilityRole="tab"
            aria-selected={isSelected}
            style={styles.tab}
            onPress={() =>
              needsLogin && !userStore.tokenId ? goTo('LoginView') : navigation.dispatch(TabActions.jumpTo(name))
            }
          >
            <View>
              <Picture name={icons[isSelected ? 0 : 1]} size={px2dp(48)} />
              {badgeField && userStore.tokenId && messageCenterStore[badgeField] ? <View style={styles.badge} /> : null}
            </View>
            <Text style={[styles.title, isSelected && styles.selectedTitle]}>{title}</Text>
          </Touchable>
        );
      })}
    </View>
  );
});

/**
 * Returns false during the route's first render, so that the tab navigator mounts after its route. Otherwise, the route
 * would not contain the tab navigator's state at first, and the app could not find a tab by its name.
 */
function useIsRouteRendered() {
  const [isRendered, setIsRendered] = useState(false);
  useLayoutEffect(() => setIsRendered(true), []);
  return isRendered;
}

/** The home page of a role, with the tabs from `tabTable`. Each tab renders when it is opened for the first time. */
export const TabHome = observer(function TabHome({ route }: ScreenProps<TabHomeName>) {
  const screens = useAllScreens();
  const tabs = tabsOf(route.name as TabHomeName, useStore().userStore.modCode);
  const navigation = useNavigation();
  // A home page that was opened from a menu on another home page is an ordinary page: it has a back button, but no tab
  // bar.
  const [isTab] = useState(() => navigation.getState()?.routes[0].key === route.key);
  if (!useIsRouteRendered()) return null;
  return (
    // Each tab has its own `ScreenFrame`, which keeps the page inside the safe area.
    <EdgeToEdge>
      <Tabs.Navigator
        screenOptions={{ headerShown: false }}
        screenLayout={({ route: { name }, children }) => (
          <ScreenFrame isTab={isTab} title={screens[name]?.title}>
            {children}
          </ScreenFrame>
        )}
        tabBar={(props) => isTab && <TabBar {...props} tabs={tabs} />}
      >
        {tabs.map(({ name, title }) => (
          <Tabs.Screen
            key={name}
            name={name}
            component={(screens[name] ?? FeaturePlaceholderPage) as never}
            initialParams={{ name: title, ...(!isTab && route.params), isTab }}
          />
        ))}
      </Tabs.Navigator>
    </EdgeToEdge>
  );
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: Colors.fill1,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  tab: { flex: 1, height: px2dp(104), alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: px2dp(4), fontSize: px2dp(22), lineHeight: px2dp(30), color: Colors.text4 },
  selectedTitle: { color: Colors.primary4 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: px2dp(16),
    height: px2dp(16),
    borderRadius: px2dp(8),
    backgroundColor: Colors.danger4,
  },
});
