/*
 * Serves the personal information route with the shared PageToCome, told apart from its other uses
 * by the title alone.
 */
import { PageToCome } from "#/features/PageToCome";

export default function PersonalInformationPage() {
  return <PageToCome title="personal_information" />;
}
