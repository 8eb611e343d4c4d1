const colorsByType: Partial<Record<string, string>> = {
  保费: 'rgba(94, 203, 167, 1)',
  商品费: 'rgba(252, 120, 37, 1)',
  油费: 'rgba(92, 150, 254, 1)',
  话费: 'rgba(255, 184, 5, 1)',
};

/** Returns the colour of a cost type. The platform may return types that are not listed here. */
export const costColorOf = (type = '', fallback = '#5C96FE') => colorsByType[type] ?? fallback;
