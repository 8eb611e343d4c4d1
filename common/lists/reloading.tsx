import { RefreshControl } from 'react-native';

import { Colors } from '@/app/theme';

/** The platform's own way to reload a list: pulling it down. */
export const pullDown = (reloading: boolean, onReload: () => unknown, color: string = Colors.primary4) => (
  <RefreshControl refreshing={reloading} onRefresh={onReload} colors={[color]} tintColor={color} />
);

type ReloadKeyProps = { visible: boolean; reloading: boolean; onPress: () => unknown };

/** Only a browser needs a key for it. */
export const ReloadKey = (_: ReloadKeyProps) => null;
