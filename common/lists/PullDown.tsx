import { RefreshControl, type RefreshControlProps } from 'react-native';

import { Colors } from '@/app/theme';

export type PullDownProps = RefreshControlProps & { color?: string };

/** The `refreshControl` of a scroll view: pulling the view down reloads its content. */
export const PullDown = ({ color = Colors.primary4, ...props }: PullDownProps) => (
  <RefreshControl colors={[color]} tintColor={color} {...props} />
);
