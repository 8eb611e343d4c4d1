const yellow = { cancel: '#EE8733', confirm: '#EE8733', accent: '#FED146', tint: 'rgba(254, 209, 70, 0.1)' };

const themes = {
  yellow,
  blue: { cancel: '#000', confirm: '#000', accent: '#4D7DF7', tint: 'rgba(77, 125, 247, 0.1)' },
  red: { cancel: '#000', confirm: '#EE8733', accent: '#FF5233', tint: 'rgba(255, 82, 51, 0.1)' },
};
export type ThemeName = keyof typeof themes | (string & {});

/** The colours of dialog buttons and option tiles. */
export const themeOf = (name: ThemeName) => themes[name as 'blue'] ?? { ...yellow, cancel: '#000' };
