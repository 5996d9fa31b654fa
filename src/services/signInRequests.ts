import { statusOf } from "#/core/answers";
import type { Client } from "#/core/Client";
import type { TenantType } from "#/core/tenant";
import type { UserProfile } from "#/fhir/userProfile";
import { obstacleOf } from "./obstacle";

export interface PatientLoginRequest {
  /** Country calling code, a space and the national number. */
  phoneNumber: string;
  /** "YYYY-MM-DD" */
  birthDate: string;
}

interface StepResult {
  success: boolean;
  obstacle?: ReturnType<typeof obstacleOf>;
}

export interface LoginResult extends StepResult {
  /** The code itself, where the server runs in development mode. */
  devCode?: string;
  rateLimited?: boolean;
}

export interface OtpRequest {
  /** The phone number that asked for the code. */
  user: string;
  pin: string;
}

export interface OtpResult extends StepResult {
  /** What `startLogin` sends to open the session. */
  credentials?: object;
  user?: UserProfile;
  accessToken?: string;
}

export interface PatientRegisterRequest {
  gender: "male" | "female";
  firstName?: string;
  lastName: string;
  /** "YYYY-MM-DD" */
  birthDate: string;
  phone: string;
  terms: true;
}

type OfType<T> = T & { type: TenantType };

function failure(error: unknown): StepResult {
  const obstacle = obstacleOf(error);
  return { success: false, ...(obstacle && { obstacle }) };
}

/** The steps before a session exists. None of them fails: a failed request gives `success` false. */
const signInStep =
  <Request extends object, Result extends StepResult>(
    step: "login" | "otp" | "forgot" | "reset",
    failed: (error: unknown) => Result,
  ) =>
  (client: Client) =>
  ({ type, ...fields }: OfType<Request>): Promise<Result> =>
    client.post<Result>(`/${type}/${step}`, fields).catch(failed);

export const loginUser = signInStep<PatientLoginRequest, LoginResult>("login", (error) => ({
  ...failure(error),
  rateLimited: statusOf(error) === 429,
}));

export const otpUser = signInStep<OtpRequest, OtpResult>("otp", failure);

export const forgotUser = signInStep<object, StepResult>("forgot", failure);

export const resetUser = signInStep<object, StepResult>("reset", failure);

export const registerPatientUser =
  (client: Client) =>
  (request: PatientRegisterRequest): Promise<LoginResult> =>
    client.post<LoginResult>("/patient/register", request).catch(failure);
