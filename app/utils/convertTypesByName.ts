/**
 * A `measure` is a number that is only used for calculations: a coordinate or a distance. An `id` is a string; 0 means
 * that there is no id.
 */
type FieldType = 'number' | 'measure' | 'text' | 'id' | undefined;
const createTypeMap = (...rows: [FieldType, string][]) =>
  new Map(rows.flatMap(([type, names]) => names.split(' ').map((name) => [name, type] as const)));

/** Types by the last word of a field's name, which usually says what the field contains. */
const typesByLastWord = createTypeMap(
  ['number', 'type state status way mode flag property rela num count total quota surplus period days new sur'],
  ['number', 'amount price money per cost income expenditure profit weight mileage consumption speed age'],
  ['measure', 'distance distince latitude longitude lat lgt lng lon'], // sic
  ['text', 'no name mobile phone card'],
  // File fields usually contain a file id.
  ['id', 'id ids url logo file head'],
);
/**
 * Types by the whole name, for fields whose last word is missing from the table above or misleading. `fieldTypeOf` also
 * uses this map as a cache for all other names.
 */
const typesByName = createTypeMap(
  ['text', 'carNum taxpayerNum serviceNum versionNum groupCode templateClauseValue oil goodsCode gasType'],
  // Sent back to the pump, so it must keep its type.
  [undefined, 'gunNo'],
  ['number', 'mustUpdate fileUploadRoad needReceipt sourceModel payChannel queuePosition reportResult carQuotaSign'],
  ['number', 'operation online dispatch plat licence qua'],
);

function fieldTypeOf(name: string) {
  // Cached, because there are few names, and each of them appears thousands of times.
  if (!typesByName.has(name)) {
    const [word] = /[A-Z]*[a-z]*$/.exec(name)!;
    typesByName.set(name, /^is[A-Z]/.test(name) ? 'number' : typesByLastWord.get(word.toLowerCase()));
  }
  return typesByName.get(name);
}

function convertNumber(name: string, value: number) {
  const type = fieldTypeOf(name);
  if (type === 'id') return value ? String(value) : '';
  return type === 'text' ? String(value) : value;
}

const isNumericText = (text: string) => /^-?(0|[1-9]\d{0,8})(\.\d+)?$/.test(text);

/**
 * A string with trailing zeros, such as "1200.50", is an amount that the platform has formatted for display. It stays a
 * string.
 */
const isUnformatted = (text: string) => String(Number(text)) === text;

/** State and type codes are short, and become numbers. Region and goods codes are longer, and stay strings. */
const isShortCode = (name: string, text: string) => name === 'code' && text.length < 5;

/**
 * Gives each field of a reply the type that its name implies. Many services send numbers as strings, and some send ids
 * as numbers.
 */
export function convertTypesByName(value: unknown, parentName = '') {
  if (Array.isArray(value)) {
    value.forEach((item, index) => {
      if (typeof item === 'number') value[index] = convertNumber(parentName, item);
      else convertTypesByName(item);
    });
  } else if (value && typeof value === 'object') {
    const fields = value as Record<string, unknown>;
    for (const name in fields) {
      const field = fields[name];
      if (name === 'id' && 'gunNo' in fields) continue; // This id is sent back to the pump, so it must keep its type.
      if (typeof field === 'object') convertTypesByName(field, name);
      else if (typeof field === 'number') fields[name] = convertNumber(name, field);
      else if (typeof field === 'string' && isNumericText(field)) {
        // A state can also be an object: {value: 2, name: "选择路线"}. The type of `value` then depends on the name of the
        // field that contains the object.
        const type = fieldTypeOf(name === 'value' ? parentName : name);
        const isNumberField = type === 'number' || isShortCode(name, field);
        if (type === 'measure' || (isNumberField && isUnformatted(field))) fields[name] = Number(field);
      }
    }
  }
}
