/** English texts that the Spanish and Portuguese interfaces word differently from the English one. */
export const olderWordings = {
  home: "home",
  back_to_login: "back to login",
  sign_in_to_your_account_desc: "Enter your phone number and pin code to reconnect to your account.",
  verification_code_desc: "Enter the code you received by text on the number  #number",
  unit_price: "Unit Price/xaf",
  onset_date: "Onsets date",
  frequency: "frequency",
  delete_contact_desc: "Are you sure you want to delete this contact?",
};
