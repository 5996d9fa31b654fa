export { ForgotPassword } from "./ForgotPassword";
export { PatientSignIn } from "./PatientSignIn";
export { PatientSignUp } from "./PatientSignUp";
export { ResetPassword } from "./ResetPassword";
export { SignIn } from "./SignIn";
export { VerifyCode } from "./VerifyCode";
