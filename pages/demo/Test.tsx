/*
 * Shows either a menu or a single gallery, depending on the route parameter `part`. The menu opens
 * this same screen again with the name of a gallery, so the screen serves both levels. A gallery's
 * code is loaded when it is first rendered, and `Suspense` shows the loading indicator until then.
 */
import { type ComponentType, lazy, Suspense } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, Button, Loading, QVHeader, QVTag } from '@/common';
import { Icon } from '@/ui-kit';

/**
 * The keys serve as menu titles, route values and page titles, so a new gallery needs just one
 * entry here. `lazy` requires a default export, and it is called outside the components because a
 * new lazy component at each render would lose its state.
 */
const galleries: Record<string, ComponentType> = {
  fields: lazy(() => import('./galleries/InputsAndTags')),
  filter: lazy(() => import('./galleries/Filter')),
  records: lazy(() => import('./galleries/TablesAndCharts')),
  layers: lazy(() => import('./galleries/Layers')),
  freight: lazy(() => import('./galleries/FreightWidgets')),
  kit: lazy(() => import('./galleries/UiKit')),
  lists: lazy(() => import('./galleries/Lists')),
  forms: lazy(() => import('./galleries/Forms')),
  sheets: lazy(() => import('./galleries/Sheets')),
};

const GalleryMenu = () => (
  <ScrollView>
    <View style={styles.controls}>
      <Button.Submit text="点击" />
      <QVTag type="success" size="small" name="tag" />
      <Icon name="qvor-icon-Clean" />
    </View>
    {Object.keys(galleries).map((galleryName) => (
      <bizComponents.ListItem
        key={galleryName}
        title={galleryName}
        onClick={() => goTo('Test', { part: galleryName })}
      />
    ))}
  </ScrollView>
);

/** A few sample controls, with links to the galleries, which show the shared widgets in their different states. */
export function Test({ route }: ScreenProps<'Test'>) {
  const { part = '' } = route.params;
  // Without `part`, or with a name that isn't in the table, the menu is shown.
  const Gallery = galleries[part] ?? GalleryMenu;
  return (
    <View style={styles.page}>
      <QVHeader title={part || 'Test'} />
      <Suspense fallback={<Loading />}>
        <Gallery />
      </Suspense>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  controls: { alignItems: 'center', gap: 16, paddingVertical: px2dp(200), paddingHorizontal: px2dp(150) },
});
