type Line = { name?: string; cityFrom?: string; cityTo?: string };

/** What a route line is called; without a name of its own, by the cities between which it runs. */
export const lineName = ({ name, cityFrom, cityTo }: Line = {}) => name || [cityFrom, cityTo].filter(Boolean).join('—');
