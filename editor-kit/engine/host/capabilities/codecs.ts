/** What a codec must manage to count as supported. The decoder samples of the same codecs stand in `decodeSamples.ts`. */
export type AudioCodecKey = keyof typeof audioEncodeConfigs
export type VideoCodecKey = keyof typeof videoEncodeConfigs

const audio = { sampleRate: 48_000, numberOfChannels: 2, bitrate: 128_000 }

export const audioEncodeConfigs = {
  aac: { ...audio, codec: 'mp4a.40.02' },
  opus: { ...audio, codec: 'opus' },
} as const satisfies Record<string, AudioEncoderConfig>

const fullHD = { width: 1920, height: 1080 }

/** The web view's types don't know the HEVC options yet. */
type VideoConfig = VideoEncoderConfig & { readonly framerate: number; readonly hevc?: { readonly format: 'annexb' } }

export const videoEncodeConfigs = {
  h264: { ...fullHD, framerate: 30, codec: 'avc1.4D0034', avc: { format: 'annexb' } },
  hevc: { ...fullHD, framerate: 30, codec: 'hvc1.A1.60000000.L63.90.00.00.00.00.00', hevc: { format: 'annexb' } },
  vp9: { ...fullHD, framerate: 30, codec: 'vp09.00.10.08.00' },
  av1: { ...fullHD, framerate: 30, codec: 'av01.0.04M.08' },
} as const satisfies Record<string, VideoConfig>
