import { useEffect, useState } from "react";

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** A countdown that starts with the screen and stays at zero until it is reset. */
export function useTimer(minutes: number) {
  const [seconds, setSeconds] = useState(minutes * 60);

  useEffect(() => {
    const timer = setInterval(() => setSeconds((left) => (left > 0 ? left - 1 : left)), 1000);
    return () => clearInterval(timer);
  }, []);

  const wholeMinutes = Math.floor(seconds / 60);
  return {
    seconds,
    formated: `${twoDigits(wholeMinutes)} : ${twoDigits(seconds - wholeMinutes * 60)}`,
    resetTimer: () => setSeconds(minutes * 60),
  };
}
