/** The types are checked with the application's: what the device's half offers, the browser's offers too. */
type Pair<Device, Browser extends Device> = [Device, Browser];

/**
 * Compiling this list is the check itself: Pair's constraint fails when a browser half lacks an
 * export of the device's half or gives it a type that doesn't fit. The comparison goes one way, so
 * a browser half may offer more, as tabMemory.web does with forgetAllInTab, or return a boolean
 * from rememberInTab where the device returns nothing. These are type imports, so none of the
 * modules is loaded through them. A new .web file needs an entry here, its path in double quotes
 * and without extension, because platformPairs.test.ts looks for that text. The order of the
 * entries has no effect.
 */
export type PlatformPairs = [
  Pair<
    typeof import("./components/foundation/EntryGroup"),
    typeof import("./components/foundation/EntryGroup.web")
  >,
  Pair<typeof import("./components/foundation/Pulse"), typeof import("./components/foundation/Pulse.web")>,
  Pair<
    typeof import("./components/foundation/SmallPressable"),
    typeof import("./components/foundation/SmallPressable.web")
  >,
  Pair<
    typeof import("./components/foundation/choiceProps"),
    typeof import("./components/foundation/choiceProps.web")
  >,
  Pair<
    typeof import("./components/foundation/concealed"),
    typeof import("./components/foundation/concealed.web")
  >,
  Pair<typeof import("./components/foundation/pinned"), typeof import("./components/foundation/pinned.web")>,
  Pair<
    typeof import("./components/foundation/entryReset"),
    typeof import("./components/foundation/entryReset.web")
  >,
  Pair<
    typeof import("./components/foundation/unseenLabel"),
    typeof import("./components/foundation/unseenLabel.web")
  >,
  Pair<
    typeof import("./components/foundation/useBoxRole"),
    typeof import("./components/foundation/useBoxRole.web")
  >,
  Pair<
    typeof import("./components/foundation/useKeyboardPadding"),
    typeof import("./components/foundation/useKeyboardPadding.web")
  >,
  Pair<
    typeof import("./components/inputs/PictureImage"),
    typeof import("./components/inputs/PictureImage.web")
  >,
  Pair<typeof import("./components/inputs/ScanCamera"), typeof import("./components/inputs/ScanCamera.web")>,
  Pair<typeof import("./components/inputs/phonePlans"), typeof import("./components/inputs/phonePlans.web")>,
  Pair<typeof import("./components/overlays/Backdrop"), typeof import("./components/overlays/Backdrop.web")>,
  Pair<
    typeof import("./components/overlays/ModalWindow"),
    typeof import("./components/overlays/ModalWindow.web")
  >,
  Pair<
    typeof import("./components/overlays/escapeOnly"),
    typeof import("./components/overlays/escapeOnly.web")
  >,
  Pair<
    typeof import("./components/patients/biometry/FaceCamera"),
    typeof import("./components/patients/biometry/FaceCamera.web")
  >,
  Pair<
    typeof import("./components/pickers/KeyCatcher"),
    typeof import("./components/pickers/KeyCatcher.web")
  >,
  Pair<
    typeof import("./components/pickers/listboxProps"),
    typeof import("./components/pickers/listboxProps.web")
  >,
  Pair<
    typeof import("./components/shell/AppUpdateNotice"),
    typeof import("./components/shell/AppUpdateNotice.web")
  >,
  Pair<typeof import("./components/shell/SkipLink"), typeof import("./components/shell/SkipLink.web")>,
  Pair<
    typeof import("./components/shell/useSignedInParts"),
    typeof import("./components/shell/useSignedInParts.web")
  >,
  Pair<typeof import("./config/defaultApiUrl"), typeof import("./config/defaultApiUrl.web")>,
  Pair<typeof import("./features/startUp/appIcon"), typeof import("./features/startUp/appIcon.web")>,
  Pair<typeof import("./platform/addedEntry"), typeof import("./platform/addedEntry.web")>,
  Pair<typeof import("./platform/animation"), typeof import("./platform/animation.web")>,
  Pair<typeof import("./platform/appFiles"), typeof import("./platform/appFiles.web")>,
  Pair<typeof import("./platform/appParts"), typeof import("./platform/appParts.web")>,
  Pair<typeof import("./platform/backRequest"), typeof import("./platform/backRequest.web")>,
  Pair<typeof import("./platform/borrowedFocus"), typeof import("./platform/borrowedFocus.web")>,
  Pair<typeof import("./platform/cameraPermission"), typeof import("./platform/cameraPermission.web")>,
  Pair<typeof import("./platform/connection"), typeof import("./platform/connection.web")>,
  Pair<typeof import("./platform/dictation"), typeof import("./platform/dictation.web")>,
  Pair<typeof import("./platform/countryNames"), typeof import("./platform/countryNames.web")>,
  Pair<typeof import("./platform/evenLines"), typeof import("./platform/evenLines.web")>,
  Pair<typeof import("./platform/exclusive"), typeof import("./platform/exclusive.web")>,
  Pair<typeof import("./platform/firstFetch"), typeof import("./platform/firstFetch.web")>,
  Pair<typeof import("./platform/fonts"), typeof import("./platform/fonts.web")>,
  Pair<typeof import("./platform/hasControls"), typeof import("./platform/hasControls.web")>,
  Pair<typeof import("./platform/inertProps"), typeof import("./platform/inertProps.web")>,
  Pair<typeof import("./platform/keepCaret"), typeof import("./platform/keepCaret.web")>,
  Pair<typeof import("./platform/keepFocus"), typeof import("./platform/keepFocus.web")>,
  Pair<typeof import("./platform/keyboard"), typeof import("./platform/keyboard.web")>,
  Pair<typeof import("./platform/leaving"), typeof import("./platform/leaving.web")>,
  Pair<typeof import("./platform/linkProps"), typeof import("./platform/linkProps.web")>,
  Pair<typeof import("./platform/lostPhotograph"), typeof import("./platform/lostPhotograph.web")>,
  Pair<typeof import("./platform/openFile"), typeof import("./platform/openFile.web")>,
  Pair<typeof import("./platform/openLink"), typeof import("./platform/openLink.web")>,
  Pair<typeof import("./platform/ownCopies"), typeof import("./platform/ownCopies.web")>,
  Pair<typeof import("./platform/page"), typeof import("./platform/page.web")>,
  Pair<typeof import("./platform/pageFocus"), typeof import("./platform/pageFocus.web")>,
  Pair<typeof import("./platform/paintWindow"), typeof import("./platform/paintWindow.web")>,
  Pair<typeof import("./platform/pickFiles"), typeof import("./platform/pickFiles.web")>,
  Pair<typeof import("./platform/quiet"), typeof import("./platform/quiet.web")>,
  Pair<typeof import("./platform/recordedFile"), typeof import("./platform/recordedFile.web")>,
  Pair<typeof import("./platform/sealing"), typeof import("./platform/sealing.web")>,
  Pair<typeof import("./platform/secureStore"), typeof import("./platform/secureStore.web")>,
  Pair<typeof import("./platform/selectOnFocus"), typeof import("./platform/selectOnFocus.web")>,
  Pair<typeof import("./platform/shareDownload"), typeof import("./platform/shareDownload.web")>,
  Pair<typeof import("./platform/signedNumbers"), typeof import("./platform/signedNumbers.web")>,
  Pair<typeof import("./platform/startTime"), typeof import("./platform/startTime.web")>,
  Pair<typeof import("./platform/tabMemory"), typeof import("./platform/tabMemory.web")>,
  Pair<typeof import("./platform/storage"), typeof import("./platform/storage.web")>,
  Pair<typeof import("./platform/svg"), typeof import("./platform/svg.web")>,
  Pair<typeof import("./platform/systemAlert"), typeof import("./platform/systemAlert.web")>,
  Pair<typeof import("./platform/tabs"), typeof import("./platform/tabs.web")>,
  Pair<typeof import("./platform/useScrollRest"), typeof import("./platform/useScrollRest.web")>,
  Pair<typeof import("./platform/VectorPicture"), typeof import("./platform/VectorPicture.web")>,
  Pair<typeof import("./platform/webAPIs"), typeof import("./platform/webAPIs.web")>,
  Pair<typeof import("./platform/windowTitle"), typeof import("./platform/windowTitle.web")>,
  Pair<typeof import("./platform/takePhotograph"), typeof import("./platform/takePhotograph.web")>,
];
