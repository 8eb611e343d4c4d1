import { RefreshControl, type RefreshControlProps } from 'react-native';

import { Colors } from '@/app/theme';

export type PullToRefreshProps = RefreshControlProps & { color?: string };

/** The `refreshControl` of a scroll view: pulling the view down reloads its content. */
export const PullToRefresh = ({ color = Colors.primary4, ...props }: PullToRefreshProps) => (
  <RefreshControl colors={[color]} tintColor={color} {...props} />
);
