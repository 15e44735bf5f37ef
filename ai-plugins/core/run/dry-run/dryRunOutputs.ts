/*
 * Makes up an answer for the configured kind without asking a provider. `dryRunOutput` picks a
 * creator from a table, and the creators read what they can from the input, mainly its prompt,
 * with defaults for the rest. Text comes as a stream, the other kinds as one finished output.
 */
import type {
  AudioOutput,
  GenerationInput,
  GenerationKind,
  GenerationOutput,
  ImageOutput,
  MiddlewareOptions,
  StreamedOutput,
  VideoOutput,
} from '../../contract'
import { buildDummyText } from './buildDummyText'
import { dryRunSettings } from './dryRunSettings'
import { sineToneWav } from './sineToneWav'
import { streamDummyText } from './streamDummyText'

export interface DryRunConfiguration {
  readonly enable: boolean
  readonly kind: GenerationKind
}

/**
 * A prompt that isn't text counts as none.
 */
const promptOf = ({ prompt }: GenerationInput) => (typeof prompt === 'string' ? prompt : undefined)

/**
 * A relative address is resolved against the page, and a complete one stays as it is.
 */
const besidePage = (address: string) => new URL(address, document.baseURI).href

/** A picture of the size that the prompt names, with the prompt on it. */
async function createDryRunImageOutput(input: GenerationInput): Promise<ImageOutput> {
  const caption = promptOf(input) ?? 'AI Generated Image'
  // 'A whale 800x600' gives 800 and 600, and a caption without a size 512 by 512. The skipped
  // first item is the whole match.
  const [, width, height] = /(\d+)x(\d+)/.exec(caption) ?? ['', 512, 512]
  const service = besidePage(dryRunSettings.placeholderImageServiceUrl)
  const text = caption.replace(/ |\r?\n/g, '+')
  return { kind: 'image', url: `${service}/${width}x${height}/000000/FFF?text=${text}` }
}

/** A text as long as the one that the prompt quotes. */
async function createDryRunTextOutput(
  input: GenerationInput,
  _configuration: DryRunConfiguration,
  { abortSignal }: Pick<MiddlewareOptions, 'abortSignal'>,
): Promise<StreamedOutput> {
  const prompt = promptOf(input) ?? ''
  // The labelled patterns come first, so `Set "bold" in text: "Good day"` yields 'Good day' and 8
  // letters, not 'bold'. A pattern that finds nothing adds no entry, and with none at all the
  // length is 50.
  const quoted = [/text:\s*"([^"]+)"/i, /content:\s*"([^"]+)"/i, /"([^"]+)"/].flatMap(
    (pattern) => pattern.exec(prompt)?.[1] ?? [],
  )
  return streamDummyText(buildDummyText(quoted[0]?.length ?? 50, textType(input)), abortSignal)
}

/**
 * A language wins over a type. A `customPrompt` key counts whatever its value.
 */
function textType(input: GenerationInput): string {
  if (typeof input.language === 'string') return 'translation'
  if (typeof input.type === 'string') return input.type
  return 'customPrompt' in input ? 'custom' : 'improved'
}

/** A tone as long as the input or its prompt says. */
async function createDryRunAudioOutput(input: GenerationInput): Promise<AudioOutput> {
  // The `\b` keeps '12 songs' from being read as 12 seconds, while '10 seconds' gives 10. A
  // numeric `duration` in the input goes before the prompt, and 3 is used if neither says
  // anything.
  const asked = /(\d+)\s*(?:s|secs?|seconds?)\b/i.exec(promptOf(input) ?? '')?.[1]
  const duration = typeof input.duration === 'number' ? input.duration : Number(asked ?? 3)
  return { kind: 'audio', url: sineToneWav(220, duration), duration }
}

const createDryRunVideoOutput = async (): Promise<VideoOutput> => ({
  kind: 'video',
  url: besidePage(dryRunSettings.dryRunSampleVideoUrl),
})

type DryRunOutput = (
  input: GenerationInput,
  configuration: DryRunConfiguration,
  options: MiddlewareOptions,
) => Promise<GenerationOutput | StreamedOutput>

/**
 * A kind without an entry, such as `sticker`, makes `dryRunOutput` reject.
 */
const outputs: Readonly<Partial<Record<GenerationKind, DryRunOutput>>> = {
  image: createDryRunImageOutput,
  video: createDryRunVideoOutput,
  text: createDryRunTextOutput,
  audio: createDryRunAudioOutput,
}

export const dryRunOutput: DryRunOutput = async (input, configuration, options) => {
  const create = outputs[configuration.kind]
  if (!create) throw new Error(`Unsupported output kind for creating dry run output: ${configuration.kind}`)
  return create(input, configuration, options)
}
