export { SharingPage as default } from "#/features/account/sharing/SharingPage";
