import { RefreshControl, type RefreshControlProps } from 'react-native';

import { Colors } from '@/app/theme';

export type PullDownProps = RefreshControlProps & { color?: string };

/** As the `refreshControl` of a scroll view: pulling it down reloads what it shows. */
export const PullDown = ({ color = Colors.primary4, ...props }: PullDownProps) => (
  <RefreshControl colors={[color]} tintColor={color} {...props} />
);
