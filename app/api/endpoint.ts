/**
 * One service method, such as "GET sale/cancelSale/{id} writes": the HTTP verb, the path relative to the base URL, and
 * sometimes a third word.
 *
 * The method's first arguments fill the placeholders, such as `{id}`. An object passed after them becomes the query of
 * a GET or the JSON body of a POST.
 *
 * By default, a GET only reads data, and a POST changes something. After a change, all open pages reload. If no reply
 * arrives, the user is told that the change may have been made. The third word marks the exceptions:
 * - "reads": a POST that changes nothing, such as a search.
 * - "writes": a GET that changes something.
 * - "quiet": a change that no page shows and that is safe to repeat, such as marking a message as read.
 *
 * If in doubt, don't add a third word to a POST.
 */
export type Endpoint = `${'GET' | 'POST'} ${string}`;
export type ServiceTable = Readonly<Record<string, Endpoint>>;

const placeholderPattern = /\{\w+\}/g;

export type Effect = 'reads' | 'writes' | 'quiet';

export function effectOf(endpoint: Endpoint): Effect {
  const [verb, , effect] = endpoint.split(' ');
  return (effect as Effect | undefined) ?? (verb === 'GET' ? 'reads' : 'writes');
}

/** Returns the verb of an endpoint, and its path up to the first argument. */
export function parseEndpoint(endpoint: Endpoint) {
  const [verb, path] = endpoint.split(' ');
  return { verb: verb as 'GET' | 'POST', path: path.split(/[{?]/, 1)[0] };
}

/**
 * Fills the placeholders in the path with the first arguments, URL-encoded. The next argument is the object to send.
 */
export function buildRequest(endpoint: Endpoint, args: readonly unknown[]) {
  const [verb, path] = endpoint.split(' ');
  let argIndex = 0;
  const url = path.replace(placeholderPattern, () => encodeURIComponent(String(args[argIndex++] ?? '')));
  return { verb: verb as 'GET' | 'POST', url, data: args[argIndex] as object | undefined };
}

/** The names of all fields, even if some of the possible objects lack them. */
type FieldOf<Params> = Params extends unknown ? keyof Params : never;

/** What a list widget needs to know about its service. Without type arguments, this can be any list. */
export type ListSource<Row = unknown, Params = never> = {
  readonly url: string;
  readonly methods: 'GET' | 'POST';
  /** The path to the rows in the reply. */
  readonly dataPropsName: string;
  /** Never has a value: it only tells the compiler which rows the service returns. */
  readonly rowType?: Row;
  /**
   * Never has a value, either: it tells the compiler which `params` the service accepts. The result makes the compiler
   * report fields that the service doesn't know, even in objects that were built in several steps. If it says that
   * `plate` is missing in `{ carNo: "accepted" }`, the service does not accept `plate`.
   */
  readonly accepts?: (params: Params) => { [Name in FieldOf<Params>]-?: 'accepted' };
};
