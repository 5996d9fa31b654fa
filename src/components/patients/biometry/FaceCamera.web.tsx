/*
 * Shows the front camera in a video element and, through `ref`, gives its current frame as a JPEG
 * data URL. The effect opens the stream on mount and its cleanup stops it; `take` draws from the
 * same video element.
 */
import { useEffect, useImperativeHandle, useRef } from "react";
import { useLatest } from "#/components/foundation/useLatest";
import type { FaceCameraProps } from "./FaceCamera";

const WIDTH = 640;

/** The picture of the camera that looks at the user, as in a mirror. */
export function FaceCamera({ ref, onFailure }: FaceCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const latestOnFailure = useLatest(onFailure);

  useEffect(() => {
    const opening = openFrontCamera();
    let isGone = false;
    opening.then(
      (stream) => {
        // Permission may be granted after the component is gone, when there is no element left to
        // feed.
        if (video.current && !isGone) video.current.srcObject = stream;
      },
      (error) => !isGone && latestOnFailure.current?.(error),
    );
    // Releasing through the promise also stops a stream that arrives after unmounting; otherwise
    // the camera would stay on. A failed opening leaves nothing to stop.
    return () => {
      isGone = true;
      opening.then(release, () => undefined);
    };
  }, [latestOnFailure]);

  useImperativeHandle(ref, () => ({
    async take() {
      const picture = video.current;
      // The width is 0 until the video's metadata has loaded.
      if (!picture?.videoWidth) throw new Error("The camera gave no picture");
      return drawn(picture);
    },
  }));

  return <video ref={video} autoPlay muted playsInline aria-hidden style={PICTURE} />;
}

/** Browsers hide their cameras from pages without a secure address. */
async function openFrontCamera(): Promise<MediaStream> {
  if (!navigator.mediaDevices) throw new DOMException("This page can't use a camera", "NotFoundError");
  return navigator.mediaDevices.getUserMedia({ video: { facingMode: "user", width: { ideal: WIDTH } } });
}

function release(stream: MediaStream) {
  for (const track of stream.getTracks()) track.stop();
}

function drawn(video: HTMLVideoElement): string {
  const canvas = document.createElement("canvas");
  // Only shrinks: 1280x720 gives 0.5 and so 640x360, while a video 320 wide keeps its size.
  const scale = Math.min(1, WIDTH / video.videoWidth);
  canvas.width = video.videoWidth * scale;
  canvas.height = video.videoHeight * scale;
  canvas.getContext("2d")?.drawImage(video, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL("image/jpeg", 0.8);
}

/**
 * The mirroring is mere styling, so the picture drawn to the canvas isn't mirrored.
 */
const PICTURE = { width: "100%", height: "100%", objectFit: "cover", transform: "scaleX(-1)" } as const;
