/*
 * Sends requests to a FHIR server and its sign-in addresses, and holds the token that they go out
 * under. The shorthand methods for resources, searches and batches lead to `request`, which builds
 * address and headers, sends within a time limit, and returns the answer that was read or throws.
 * Token and login live in fields and, where a storage was given, are copied there; the constructor
 * doesn't read them back. A 401 drops the token unless a newer one has replaced it, and reaches
 * `onAuthError` before the caller's catch. An answer's version is remembered with it, so that a
 * caller can hand it back as `known`.
 */
import type { Bundle, FhirResource, Reference } from "fhir/r4";
import { page } from "#/platform/page";
import { patienceFor, SENDING_PATIENCE, withinTime } from "#/platform/withinTime";
import { afterAnswer } from "./answers";
import { rememberVersion, versionOf } from "./answerVersions";
import type { ClientStorage } from "./ClientStorage";
import { pathTo } from "./pathTo";
import { readClock } from "./serverClock";

const TOKEN_KEY = "fhir_access_token";
const LOGIN_KEY = "fhir_active_login";
/**
 * A 401 from a path that matches leaves the token alone and doesn't reach `onAuthError`: there it
 * speaks of what was typed in, not of the session. The slash before the word is required, so
 * "auth/login?x=1" matches and "login" alone doesn't.
 */
const SIGN_IN_PATH = /\/(login|otp|register|forgot|reset)(\?|$)/;

export type HttpMethod = "GET" | "POST" | "PUT" | "DELETE";

export interface RequestOptions {
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /**
   * Left out, it becomes "no-store" in the client's `fetch`.
   */
  cache?: RequestCache;
  /** What the same path answered before: given back, and not sent again, while the server has nothing newer. */
  known?: unknown;
}

export type SearchParams =
  string | URLSearchParams | Record<string, string | number | boolean | null | undefined>;

/** The matching resources, with the Bundle that brought them. */
export type SearchResult<T extends FhirResource = FhirResource> = T[] & { bundle?: Bundle };

export interface FhirClientOptions {
  baseUrl: string;
  storage?: ClientStorage;
  fetch?: typeof fetch;
}

/** The server's refusal or failure; an error without a status means that no answer came. */
export class FhirError extends Error {
  override name = "FhirError";
  /** The refused request belonged to a session that a newer one has replaced. */
  isOutdated = false;

  constructor(
    readonly status: number,
    readonly statusText: string,
    readonly body: string,
  ) {
    // A 401 reads the same whatever the server calls it; a 503 with the status text "Down" gives
    // "FHIR request failed: 503 Down".
    super(status === 401 ? "Unauthorized" : `FHIR request failed: ${status} ${statusText}`);
  }
}

export class FhirClient {
  readonly baseUrl: string;
  onAuthError?: (error: FhirError) => void;
  protected readonly storage?: ClientStorage;
  readonly fetch: typeof fetch;
  private accessToken?: string;
  private activeLogin?: string;

  constructor({ baseUrl, storage, fetch: transport }: FhirClientOptions) {
    this.baseUrl = baseUrl.endsWith("/") ? baseUrl : `${baseUrl}/`;
    this.storage = storage;
    // The global `fetch` is looked up at each request, so one that is put in its place after
    // construction is used too.
    const send = transport ?? ((address, request) => globalThis.fetch(address, request));
    this.fetch = async (address, request) => {
      const askedAt = Date.now();
      // What the browser kept by itself would outlive the session.
      const answer = await send(address, { ...request, cache: request?.cache ?? "no-store" });
      // Only our own server's answers are read for the time. `askedAt` was taken before sending,
      // so the time that the request took can be told.
      if (String(address).startsWith(this.baseUrl)) readClock(answer, askedAt);
      return answer;
    };
  }

  getBaseUrl = (): string => this.baseUrl;
  getAccessToken = (): string | undefined => this.accessToken;
  getActiveLogin = (): string | undefined => this.activeLogin;

  setAccessToken(token: string): void {
    this.accessToken = token;
    this.storage?.setItem(TOKEN_KEY, token);
  }

  setActiveLogin(login: string): void {
    this.activeLogin = login;
    this.storage?.setItem(LOGIN_KEY, login);
  }

  async startLogin(credentials: object): Promise<{ login?: string; code?: string }> {
    // The `code` in the reply isn't kept here; the caller passes it on to `processCode`. A reply
    // without a login leaves the active one as it was.
    const reply = await this.post<{ login?: string; code?: string }>("auth/login", credentials);
    if (reply.login) this.setActiveLogin(reply.login);
    return reply;
  }

  async processCode(code: string): Promise<{ access_token?: string }> {
    const reply = await this.post<{ access_token?: string }>(pathTo`auth/login/${code}`);
    if (reply.access_token) this.setAccessToken(reply.access_token);
    return reply;
  }

  /** Forgets the session on this device; the server isn't told. */
  async signOut(): Promise<void> {
    this.endSession();
    page.forgetAddress();
  }

  /** The same on a page that its user may go on with. */
  endSession(): void {
    this.accessToken = undefined;
    this.activeLogin = undefined;
    this.forgetStored();
    page.forgetSession();
  }

  /** Leaves nothing of the session on the device; what is sent now still goes out under its token. */
  forgetStored(): void {
    this.storage?.removeItem(TOKEN_KEY);
    this.storage?.removeItem(LOGIN_KEY);
  }

  /**
   * Later spreads win: `options.headers` can replace the content type, but an `Authorization`
   * given there yields to the session's token when the address is on our own server.
   */
  buildHeaders(options: RequestOptions = {}, address = this.baseUrl): Record<string, string> {
    return {
      "Content-Type": "application/fhir+json",
      Accept: "application/fhir+json",
      "X-Timezone-Offset": timezoneOffset(new Date()),
      ...options.headers,
      ...this.authorization(address),
    };
  }

  /** References in records can name any address; the token is for our own server alone. */
  authorization(address: string): { Authorization?: string } {
    const isOwnServer = originOf(address) === originOf(this.baseUrl);
    return this.accessToken && isOwnServer ? { Authorization: `Bearer ${this.accessToken}` } : {};
  }

  buildUrl(path: string): string {
    // An absolute address is returned as it is; `authorization` then decides whether the token
    // goes with it.
    if (isAbsolute(path)) return path;
    refuseSteps(path);
    return this.baseUrl + path.replace(/^\//, "");
  }

  buildSearchParams(params?: SearchParams): string {
    if (!params) return "";
    // A string counts as encoded already; it gets a question mark if it has none.
    if (typeof params === "string") return params.startsWith("?") ? params : `?${params}`;
    if (params instanceof URLSearchParams) return `?${params}`;
    const present = new URLSearchParams();
    for (const [name, value] of Object.entries(params)) {
      // Null and undefined leave the parameter out, while false, 0 and "" are sent: { active:
      // false, name: null } gives "?active=false".
      if (value !== undefined && value !== null) present.set(name, String(value));
    }
    const query = present.toString();
    return query && `?${query}`;
  }

  async request<T = unknown>(
    method: HttpMethod,
    path: string,
    body?: unknown,
    options: RequestOptions = {},
  ): Promise<T> {
    // Noted before sending, because another sign-in can replace the token while the answer is on
    // its way.
    const token = this.accessToken;
    const version = versionOf(options.known);
    try {
      const address = this.buildUrl(path);
      // A string goes out as it is, so a body that is JSON already isn't encoded twice.
      const text = body === undefined || typeof body === "string" ? body : JSON.stringify(body);
      const send = async (signal: AbortSignal) => {
        const response = await this.fetch(address, {
          method,
          headers: { ...this.buildHeaders(options, address), ...(version && { "If-None-Match": version }) },
          signal,
          cache: options.cache,
          ...(text !== undefined && { body: text }),
        });
        // The caller gets the very object that it passed as `known`. This must come before
        // `readAnswer`, which would throw for a 304 because its status isn't a success.
        if (version && response.status === 304) return options.known as T;
        const answer = await afterAnswer(readAnswer(response));
        rememberVersion(answer, response.headers.get("etag"));
        return answer as T;
      };
      // What is read can be large, and its screens don't wait for it as long.
      const patience = method === "GET" ? SENDING_PATIENCE : patienceFor(text);
      return await withinTime(patience, send, options.signal);
    } catch (error) {
      if (error instanceof FhirError && error.status === 401 && !SIGN_IN_PATH.test(path)) {
        // If token A was sent and B is held by now, the 401 is about A and B must survive. After a
        // sign-out no token is held, and the error doesn't count as outdated.
        error.isOutdated = this.accessToken !== undefined && this.accessToken !== token;
        if (!error.isOutdated) this.dropToken();
        this.onAuthError?.(error);
      }
      throw error;
    }
  }

  get<T = unknown>(path: string, options?: RequestOptions): Promise<T> {
    return this.request<T>("GET", path, undefined, options);
  }

  post<T = unknown>(path: string, body?: unknown, options?: RequestOptions): Promise<T> {
    return this.request<T>("POST", path, body, options);
  }

  put<T = unknown>(path: string, body?: unknown, options?: RequestOptions): Promise<T> {
    return this.request<T>("PUT", path, body, options);
  }

  delete<T = unknown>(path: string, options?: RequestOptions): Promise<T> {
    return this.request<T>("DELETE", path, undefined, options);
  }

  readResource<T extends FhirResource>(
    type: T["resourceType"],
    id: string,
    options?: RequestOptions,
  ): Promise<T> {
    return this.get<T>(pathTo`${type}/${id}`, options);
  }

  async readReference<T extends FhirResource>(
    reference: Reference & { resource?: T },
    options?: RequestOptions,
  ): Promise<T> {
    // A resource that came along inside the reference is returned without a request.
    if (reference.resource) return reference.resource;
    if (!reference.reference) throw new Error("Invalid reference: no reference string");
    return this.get<T>(reference.reference, options);
  }

  async searchResources<T extends FhirResource>(
    type: T["resourceType"],
    params?: SearchParams,
    options?: RequestOptions,
  ): Promise<SearchResult<T>> {
    const bundle = await this.get<Bundle<T> | undefined>(type + this.buildSearchParams(params), options);
    // An empty answer (204) gives an empty list.
    return foundIn(bundle);
  }

  createResource<T extends FhirResource>(resource: T, options?: RequestOptions): Promise<T> {
    return this.post<T>(resource.resourceType, resource, options);
  }

  updateResource<T extends FhirResource>(resource: T, options?: RequestOptions): Promise<T> {
    return this.put<T>(pathTo`${resource.resourceType}/${resource.id ?? ""}`, resource, options);
  }

  deleteResource(type: string, id: string, options?: RequestOptions): Promise<unknown> {
    return this.delete(pathTo`${type}/${id}`, options);
  }

  executeBatch(bundle: Bundle, options?: RequestOptions): Promise<Bundle> {
    // The empty path stands for the base address itself, where FHIR takes batches and
    // transactions.
    return this.post<Bundle>("", bundle, options);
  }

  private dropToken() {
    this.accessToken = undefined;
    this.storage?.removeItem(TOKEN_KEY);
  }
}

export function foundIn<T extends FhirResource>(bundle: Bundle<T> | undefined): SearchResult<T> {
  // Entries with the mode "outcome" are remarks on the search and are left out, while included
  // resources stay in. The `flatMap` drops entries without a resource.
  const found = (bundle?.entry ?? [])
    .filter(
      ({ search, resource }) => search?.mode !== "outcome" && resource?.resourceType !== "OperationOutcome",
    )
    .flatMap(({ resource }) => resource ?? []);
  // The bundle is a property of this one array; a `filter` or `map` of it returns an array without
  // it.
  return Object.assign(found, { bundle });
}

const isAbsolute = (address: string) => /^https?:\/\//.test(address);

/** Where a request really goes: "//other.example/x" looks like a path and leads to another server. */
const originOf = (address: string) => new URL(address, page.origin() ?? "https://here.invalid").origin;

/**
 * Ids reach paths from links and records; a "." or ".." segment would lead to another resource. Blanks and
 * line breaks don't count: the parser of addresses drops them.
 */
function refuseSteps(path: string) {
  const [route] = path.replace(/[\s\p{Cc}]/gu, "").split(/[?#]/);
  // The address parser reads a backslash as a slash and "%2e" as a dot, so "a\%2E./b" is refused
  // too. Names such as "..b" pass, and so does whatever follows "?" or "#".
  const hasStep = route.split(/[/\\]/).some((segment) => /^(\.|%2e){1,2}$/i.test(segment));
  if (hasStep) throw new Error(`Invalid path: ${path}`);
}

function timezoneOffset(date: Date): string {
  // `getTimezoneOffset` is positive west of UTC, hence the minus. An offset of 210 becomes -210;
  // the sign is written apart and the size 210 gives 3 and 30, so "-03:30".
  const minutes = -date.getTimezoneOffset();
  const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, "0");
  const size = Math.abs(minutes);
  return `${minutes < 0 ? "-" : "+"}${twoDigits(size / 60)}:${twoDigits(size % 60)}`;
}

/** Networks that ask for a sign-in of their own answer every request with their page. */
export function refuseWebPage(type: string | null) {
  if (type?.includes("html")) throw new Error("A web page came in place of the answer");
}

async function readAnswer(response: Response): Promise<unknown> {
  // This comes before the check for web pages, so a 502 with an HTML page is thrown as a FhirError
  // with its status. A body that can't be read becomes "" and doesn't hide that status.
  if (!response.ok) {
    const body = await response.text().catch(() => "");
    throw new FhirError(response.status, response.statusText, body);
  }
  if (response.status === 204) return undefined;
  const type = response.headers.get("content-type") ?? "";
  refuseWebPage(type);
  return /json|fhir/.test(type) ? response.json() : response.text();
}
