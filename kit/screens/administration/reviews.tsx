/*
 * Shows a list of reviews that can be answered and flagged. The reviews live in a store at module
 * level, which the list reads through useKept. Replying and flagging both go through change, so
 * they differ in nothing but the fields they set.
 */
import { ReviewList } from "#/features/organization/administration/ReviewList";
import type { ReviewRecord } from "#/features/organization/administration/reviewRecord";
import { kept, useKept } from "../../host/kept";
import { answerLater } from "../../host/pace";
import type { Screen } from "../../screen";

/**
 * The third review has neither a date nor a reply, so the list also meets records without them.
 */
const reviews = kept<ReviewRecord[]>([
  {
    id: "1",
    patientName: "Clarisse Essomba",
    practitionerName: "Dr Estelle Kamga",
    date: "2025-05-12",
    rating: 5,
    body: "Took the time to explain everything.",
    tags: ["Friendly", "On time"],
    flagged: false,
  },
  {
    id: "2",
    patientName: "Yannick Steve Essomba",
    practitionerName: "Dr Hervé Njoya",
    date: "2025-04-02",
    rating: 2,
    body: "Two hours in the waiting room.",
    tags: ["Waiting time"],
    reply: "We are sorry, an emergency came in that morning.",
    flagged: false,
  },
  {
    id: "3",
    patientName: "Anonymous",
    practitionerName: "Dr Hervé Njoya",
    rating: 1,
    body: "Buy cheap glasses at my shop!",
    tags: [],
    flagged: true,
  },
]);

/**
 * Edits the list handed in when the change is made, not the one last drawn. An id that matches no
 * review leaves the contents as they were.
 */
const change = (id: string, changes: Partial<ReviewRecord>) =>
  answerLater(() =>
    reviews.change((latest) =>
      latest.map((review) => (review.id === id ? { ...review, ...changes } : review)),
    ),
  );

function Reviews() {
  return (
    <ReviewList
      data={useKept(reviews)}
      onReply={(id, reply) => change(id, { reply })}
      onFlag={(id) => change(id, { flagged: true })}
    />
  );
}

export const screen: Screen = { title: "Reviews", tenants: ["ehr"], Component: Reviews };
