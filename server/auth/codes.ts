import { PIN_LENGTH } from "../clinic/tenants";
import type { Collection, Storage } from "../storage";
import { Attempts } from "./attempts";
import { hashSecret, matchesSecret, randomDigits } from "./secrets";

const WRONG_CODES = 10;
const CODES_TO_A_PHONE = 10;
const CODES_FOR_A_CALLER = 100;

/** What a code confirms: a code sent for one purpose is worth nothing for another. */
type CodePurpose = "sign-in" | "guardianship" | "account-deletion";

const MINUTE = 60_000;
/** The sign-in page takes as many digits as a PIN has, the two dialogs always six. */
const CODES: Record<CodePurpose, { length: number; lifetime: number }> = {
  "sign-in": { length: PIN_LENGTH, lifetime: 10 * MINUTE },
  // A relative's code has to be passed on first.
  guardianship: { length: 6, lifetime: 60 * MINUTE },
  "account-deletion": { length: 6, lifetime: 10 * MINUTE },
};

interface OneTimeCode {
  hash: string;
  phone: string;
  expires: number;
}

export interface CodeOptions {
  now: () => number;
  /** Stands in for the SMS. */
  deliver: (phone: string, code: string, purpose: CodePurpose) => void;
  /** Whether the answer that announces a code carries the code itself. */
  answerCodes: boolean;
}

export class Codes {
  private readonly codes: Collection<OneTimeCode>;
  /** Counted across the codes sent, so that asking for new ones gives no further tries. */
  private readonly attempts: Attempts;
  private readonly toPhones: Attempts;
  private readonly forCallers: Attempts;

  constructor(
    storage: Storage,
    private readonly options: CodeOptions,
  ) {
    this.codes = storage.collection("code");
    this.attempts = new Attempts(WRONG_CODES, options.now);
    this.toPhones = new Attempts(CODES_TO_A_PHONE, options.now);
    this.forCallers = new Attempts(CODES_FOR_A_CALLER, options.now);
  }

  /**
   * Sends a new code, which replaces the one before it; gives what to add to the answer. The caller is who
   * asks for it: an account, or an address on the network.
   */
  send(purpose: CodePurpose, key: string, phone: string, caller: string): { devCode?: string } {
    this.toPhones.check(phone, caller);
    this.forCallers.check(caller);
    this.toPhones.count(phone, caller);
    this.forCallers.count(caller);
    const { length, lifetime } = CODES[purpose];
    const code = randomDigits(length);
    this.codes.set(`${purpose}:${key}`, {
      hash: hashSecret(code),
      phone,
      expires: this.options.now() + lifetime,
    });
    this.options.deliver(phone, code, purpose);
    return this.options.answerCodes ? { devCode: code } : {};
  }

  /** True once for the right code. */
  redeem(purpose: CodePurpose, key: string, typed: string, caller: string) {
    const id = `${purpose}:${key}`;
    this.attempts.check(id, caller);
    const code = this.codes.get(id);
    const isRight =
      code !== undefined && code.expires > this.options.now() && matchesSecret(typed, code.hash);
    if (isRight) {
      this.codes.delete(id);
      this.attempts.clear(id);
      this.toPhones.clear(code.phone);
    } else {
      this.attempts.count(id, caller);
    }
    return isRight;
  }
}
