/*
 * Draws the calendar, the list of free times and the rows of time slots, and checks what they
 * report to their host and what they show after it answers. Most tests press something, look at
 * the callback and then draw again with new props, as a host would. The chosen day and time come
 * from those props, so a press by itself need not change what is shown. Slots lie on the day after
 * the run, which keeps them bookable.
 */
import { fireEvent, screen, within } from "@testing-library/react-native";
import dayjs from "dayjs";
import { dayKey } from "#/fhir/dates";
import { draw } from "#/testing/draw";
import { AppointmentCalendar } from "./AppointmentCalendar";
import { AppointmentTimeSlotSection } from "./AppointmentTimeSlotSection";
import { Calendar } from "./Calendar";
import { PractitionerAvailability } from "./PractitionerAvailability";
import type { FreeSlot } from "./slotSelection";

const tomorrow = dayjs().add(1, "day");
/**
 * Builds a slot of half an hour for role "a", at a local time tomorrow. Each call gives a new
 * object, so expectations compare by value.
 */
const at = (time: string): FreeSlot => ({
  resourceType: "Slot",
  id: `slot-${time}`,
  status: "free",
  start: dayjs(`${dayKey(tomorrow)}T${time}:00`).toISOString(),
  end: dayjs(`${dayKey(tomorrow)}T${time}:00`)
    .add(30, "minute")
    .toISOString(),
  schedule: {
    resource: { resourceType: "Schedule", actor: [{ reference: "PractitionerRole/a" }] },
  },
});

describe("Calendar", () => {
  it("steps to the days beside the chosen one, but not before today", () => {
    const onDateChange = jest.fn();
    // With `withdraw` the arrows go by one day, without it by one month, as the next test shows.
    draw(<Calendar withdraw onDateChange={onDateChange} />);
    fireEvent.press(screen.getByRole("button", { name: "Previous" }));
    expect(onDateChange).not.toHaveBeenCalled();
    fireEvent.press(screen.getByRole("button", { name: "Next" }));
    expect(onDateChange).toHaveBeenCalledWith(dayKey(tomorrow));

    // `allDate` lifts the limit at today. Yesterday is expected although "Next" was pressed
    // before: the host passed no new day, so the step starts from today again.
    screen.rerender(<Calendar withdraw allDate onDateChange={onDateChange} />);
    fireEvent.press(screen.getByRole("button", { name: "Previous" }));
    expect(onDateChange).toHaveBeenLastCalledWith(dayKey(dayjs().subtract(1, "day")));
  });

  it("follows a day that is chosen elsewhere, and reports the month that is turned to", () => {
    const onDateChange = jest.fn();
    draw(<Calendar selectedDate="2025-03-05" onDateChange={onDateChange} />);
    screen.rerender(<Calendar selectedDate="2025-06-30" onDateChange={onDateChange} />);
    expect(screen.getByRole("button", { name: "June" })).toBeOnTheScreen();
    fireEvent.press(screen.getByRole("button", { name: "Next" }));
    // The day of the month is kept when the month is turned: 30 June leads to 30 July.
    expect(onDateChange).toHaveBeenCalledWith("2025-07-30");
  });
});

it("leads to the next free day and reports its pressed time", () => {
  const onDateChange = jest.fn();
  const onChangeTimeSlot = jest.fn();
  // The day is an argument because the host holds it: first none is chosen, then the one that the
  // calendar asked for.
  const calendar = (selectedDate?: string) => (
    <AppointmentCalendar
      calendarWithdraw
      slots={[at("14:00"), at("09:00")]}
      roles={[{ resourceType: "PractitionerRole", id: "a" }]}
      selectedDate={selectedDate}
      onDateChange={onDateChange}
      onChangeTimeSlot={onChangeTimeSlot}
    />
  );
  draw(calendar());
  expect(screen.getByText("No available slot")).toBeOnTheScreen();
  // No day is chosen yet and today has no slots, so the jump leads to tomorrow. It only reports
  // that day; the times appear once the host passes it back.
  fireEvent.press(screen.getByText("Next availability"));
  expect(onDateChange).toHaveBeenCalledWith(dayKey(tomorrow));

  screen.rerender(calendar(dayKey(tomorrow)));
  fireEvent.press(screen.getByRole("button", { name: "14:00" }));
  // The role's id is reported along with the slot, whose schedule names "PractitionerRole/a".
  expect(onChangeTimeSlot).toHaveBeenCalledWith(expect.objectContaining({ role: "a", slot: at("14:00") }));
});

it("shows the host's time as the chosen one, whatever was pressed before", () => {
  const times = (selectedTime: string) => (
    <PractitionerAvailability
      availability={[at("09:00"), at("14:00")]}
      roles={[{ resourceType: "PractitionerRole", id: "a" }]}
      selectedTime={selectedTime}
    />
  );
  draw(times("09:00"));
  fireEvent.press(screen.getByRole("button", { name: "09:00" }));
  // Nothing is pressed between the two drawings, so the new prop alone has to move the mark from
  // 09:00 to 14:00.
  screen.rerender(times("14:00"));
  const isPressed = (name: string) => screen.getByRole("button", { name }).props["aria-pressed"];
  // Both buttons are compared at once: the old time must lose its mark as well as the new one gain
  // it.
  expect([isPressed("09:00"), isPressed("14:00")]).toEqual([false, true]);
});

describe("AppointmentTimeSlotSection", () => {
  const pickStart = (hour: string, minute: string) => {
    // Every row has a button of this kind; the first belongs to the top row.
    fireEvent.press(screen.getAllByRole("button", { name: /^Start time/ })[0]);
    fireEvent.press(within(screen.getByLabelText("Hours")).getByText(hour));
    fireEvent.press(within(screen.getByLabelText("Minutes")).getByText(minute));
  };

  it("keeps each row's own times when one is removed, and always the first row", () => {
    draw(
      <AppointmentTimeSlotSection
        timeSlots={[
          { start: "08:00", end: "09:00" },
          { start: "10:00", end: "11:00" },
          { start: "12:00", end: "13:00" },
        ]}
      />,
    );
    // Changes the top row before anything is removed, so that a picked time has to survive the
    // removal beside it.
    pickStart("07", "15");
    // Both buttons are looked up before the first press. Of the two presses one has no effect, as
    // the first row stays; the other takes away 10:00.
    const [first, second] = screen.getAllByRole("button", { name: "Delete" });
    fireEvent.press(first);
    fireEvent.press(second);
    expect(
      screen.getAllByRole("button", { name: /^Start time/ }).map((one) => one.props.accessibilityLabel),
    ).toEqual(["Start time: 07 : 15", "Start time: 12:00"]);
  });
});
