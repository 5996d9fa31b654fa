/*
 * Records the microphone in the browser and hands over the whole sound as one WAV blob when it is
 * stopped. `startDictation` opens the microphone at once and collects blocks of samples, while
 * `stop` and `discard` wait for that opening before they close it. `openMicrophone` owns the
 * stream, and `captureBlocks` builds the audio graph on it, with a stage on the audio thread or
 * else on the main one.
 */
import type { Dictation, DictationOptions, DictationOutcome } from "./dictation";
import { encodeWav } from "./wav";

export type { Dictation, DictationOptions, DictationOutcome };

/** What speech recognition needs; more would only make the upload longer. */
const SAMPLE_RATE = 16_000;

type OnBlock = (block: Float32Array) => void;

interface Microphone {
  sampleRate: number;
  close: () => void;
}

class ClosedMicrophone extends Error {}

/** Records the microphone; the recording is for a server to transcribe. */
export function startDictation({ onStart, onEnd }: DictationOptions): Dictation {
  const blocks: Float32Array[] = [];
  const opening = openMicrophone((block) => blocks.push(block));
  let isDiscarded = false;

  opening.then(
    () => !isDiscarded && onStart(),
    (error) => !isDiscarded && onEnd(refusal(error)),
  );

  return {
    async stop() {
      const { sampleRate, close } = await opening;
      close();
      if (isDiscarded) return;
      // Uses the rate that the context really runs at, which may not be the one asked for; a wrong
      // rate would change the speed and pitch.
      const recording =
        blocks.length > 0 ? new Blob([encodeWav(blocks, sampleRate)], { type: "audio/wav" }) : undefined;
      onEnd({ kind: "recorded", recording });
    },
    discard() {
      isDiscarded = true;
      // The user may still be answering the permission question; a microphone that opens after
      // that is closed straight away, and a failure is dropped.
      opening.then(
        ({ close }) => close(),
        () => {},
      );
    },
  };
}

function refusal(error: unknown): DictationOutcome {
  // Comes before the names are compared: this class sets no name of its own, so it would end as a
  // plain failure.
  if (error instanceof ClosedMicrophone) return { kind: "refused", reason: "closed-microphone" };
  const { name, message } = error as Error;
  if (name === "NotFoundError") return { kind: "refused", reason: "no-microphone" };
  if (name === "NotAllowedError" || name === "SecurityError") {
    return { kind: "refused", reason: "microphone-permission" };
  }
  return { kind: "refused", reason: "failure", message };
}

async function openMicrophone(onBlock: OnBlock): Promise<Microphone> {
  // Browsers leave it out of pages that aren't served securely.
  if (!navigator.mediaDevices?.getUserMedia) throw new ClosedMicrophone();
  const stream = await navigator.mediaDevices.getUserMedia({
    audio: { channelCount: 1, sampleRate: SAMPLE_RATE, echoCancellation: true },
  });
  // Closing the audio graph doesn't end the stream; until its tracks are stopped the browser keeps
  // the microphone in use.
  const release = () => {
    for (const track of stream.getTracks()) track.stop();
  };
  try {
    // Some browsers take a microphone only at its own rate.
    const capture = await captureBlocks(stream, onBlock, { sampleRate: SAMPLE_RATE }).catch(() =>
      captureBlocks(stream, onBlock),
    );
    return {
      sampleRate: capture.sampleRate,
      close() {
        capture.close();
        release();
      },
    };
  } catch (error) {
    release();
    throw error;
  }
}

async function captureBlocks(
  stream: MediaStream,
  onBlock: OnBlock,
  options?: AudioContextOptions,
): Promise<Microphone> {
  const context = new AudioContext(options);
  try {
    const source = context.createMediaStreamSource(stream);
    // Being async, the first stage also turns a missing `audioWorklet` into a rejection, which
    // leads to the fallback.
    const stage = await audioThreadStage(context, onBlock).catch(() => mainThreadStage(context, onBlock));
    // A stage runs only while it leads somewhere; it puts out silence.
    source.connect(stage).connect(context.destination);
    return {
      sampleRate: context.sampleRate || SAMPLE_RATE,
      close() {
        source.disconnect();
        stage.disconnect();
        context.close();
      },
    };
  } catch (error) {
    // The caller may try again with another context, so a failed one isn't left open.
    context.close();
    throw error;
  }
}

/**
 * Worklet code is loaded as a module of its own, hence the text. The channel is absent while
 * nothing is connected, and returning true keeps the processor alive. Posting clones the samples,
 * so the browser may reuse its buffer.
 */
const PROCESSOR = `
registerProcessor("pcm-processor", class extends AudioWorkletProcessor {
  process([[channel]]) {
    if (channel) this.port.postMessage(channel);
    return true;
  }
});`;

async function audioThreadStage(context: AudioContext, onBlock: OnBlock): Promise<AudioNode> {
  const address = URL.createObjectURL(new Blob([PROCESSOR], { type: "text/javascript" }));
  try {
    await context.audioWorklet.addModule(address);
  } finally {
    URL.revokeObjectURL(address);
  }
  // The name has to match the one registered in `PROCESSOR`.
  const stage = new AudioWorkletNode(context, "pcm-processor");
  stage.port.onmessage = ({ data }: MessageEvent<Float32Array>) => onBlock(data);
  return stage;
}

function mainThreadStage(context: AudioContext, onBlock: OnBlock): AudioNode {
  // At 16,000 samples a second, a block of 4096 comes about every 0.26 seconds.
  const stage = context.createScriptProcessor(4096, 1, 1);
  // The copy is needed because the browser may reuse the buffer once the handler returns.
  stage.onaudioprocess = ({ inputBuffer }) => onBlock(inputBuffer.getChannelData(0).slice());
  return stage;
}
