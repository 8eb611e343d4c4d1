/** The named icon sizes of the kit, in points. */
export const iconSizes = { xxs: 15, xs: 18, sm: 20, md: 22, lg: 36, xl: 44, xxl: 60 } as const;
export type IconSize = keyof typeof iconSizes;
