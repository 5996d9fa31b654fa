interface Detector {
  detect: (picture: HTMLVideoElement) => Promise<{ rawValue: string }[]>;
}

type BarcodeWindow = typeof globalThis & {
  BarcodeDetector?: new (options: { formats: string[] }) => Detector;
};

/** The video holds at least its current frame. */
const HAS_PICTURE = 2;

/** For browsers: many have no detector, and pages without a secure address no camera. */
export const canReadQrCodes = () =>
  Boolean((globalThis as BarcodeWindow).BarcodeDetector && navigator.mediaDevices);

interface QrReader {
  onRead: (text: string) => void;
  /** The browser gives no camera picture. */
  onFailure: (error: Error) => void;
}

/** Shows the rear camera's picture in the video until it is stopped, and reads one QR code from it. */
export function readQrCode(video: HTMLVideoElement, { onRead, onFailure }: QrReader): () => void {
  const { BarcodeDetector } = globalThis as BarcodeWindow;
  if (!BarcodeDetector) return () => undefined;
  const detector = new BarcodeDetector({ formats: ["qr_code"] });
  let isStopped = false;
  let stream: MediaStream | undefined;
  let nextFrame = 0;

  const detect = async () => {
    if (video.readyState < HAS_PICTURE) return undefined;
    // A frame that can't be read is followed by others that can.
    const [code] = await detector.detect(video).catch(() => []);
    return code?.rawValue;
  };

  async function poll() {
    const text = await detect();
    if (isStopped) return;
    if (text) onRead(text);
    else nextFrame = requestAnimationFrame(poll);
  }

  function start(opened: MediaStream) {
    stream = opened;
    if (isStopped) return release();
    video.srcObject = opened;
    video.play().catch(() => undefined);
    nextFrame = requestAnimationFrame(poll);
  }

  function release() {
    for (const track of stream?.getTracks() ?? []) track.stop();
  }

  navigator.mediaDevices
    .getUserMedia({ video: { facingMode: "environment" } })
    .then(start, (error) => !isStopped && onFailure(error));

  return () => {
    isStopped = true;
    cancelAnimationFrame(nextFrame);
    release();
  };
}
