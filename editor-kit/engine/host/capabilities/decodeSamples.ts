import type { VideoCodecKey } from './codecs'

/** The first supported one counts. */
export const videoDecodeCandidates: Readonly<Record<VideoCodecKey, readonly VideoDecoderConfig[]>> = {
  h264: [{ codec: 'avc1.4D0034', codedWidth: 1920, codedHeight: 1080 }],
  hevc: [
    { codec: 'hvc1.1.6.L60.90', codedWidth: 320, codedHeight: 240, description: hevcConfigurationRecord() },
    { codec: 'hvc1.1.6.L123.B0', codedWidth: 1920, codedHeight: 1080 },
  ],
  vp9: [{ codec: 'vp09.00.10.08', codedWidth: 1920, codedHeight: 1080 }],
  av1: [{ codec: 'av01.0.04M.08', codedWidth: 1920, codedHeight: 1080 }],
}

/** One black key frame of 128 by 128 pixels for each codec, as base64. H.264 and HEVC are in Annex B form. */
export const videoDecodeSamples: Readonly<
  Record<VideoCodecKey, { readonly codec: string; readonly keyFrame: string }>
> = {
  h264: {
    codec: 'avc1.4D400B',
    keyFrame:
      'AAAAAWdNQAvsoQI2AiAAAAMAIAAAAwBB4oUywAAAAAFo6+PLIAAAAWWIhAAV//73ye/Apuvb3rW/k89I/Cy3PsIxA+pu0q86pcSv6VESmAAApQCHDKqEwQ==',
  },
  hevc: {
    codec: 'hev1.1.6.L30.90',
    keyFrame:
      'AAAAAUABDAH//wFgAAADAJAAAAMAAAMAHpWYCQAAAAFCAQEBYAAAAwCQAAADAAADAB6gECAgWWVmkkyvAWgIAAADAAgAAAMACEAAAAABRAHBcrQiQAAAASgBrxOA5mjj//0Xz8f2QC1YmO2u+AQ0',
  },
  vp9: { codec: 'vp09.00.10.08', keyFrame: 'gkmDQgAH8Af2ADgkHBlwAAAwYAAAE7//1jMmDAQ9ZAA=' },
  av1: { codec: 'av01.0.00M.08', keyFrame: 'EgAKCgAAAAM3/+f/zAIyEBAAn+AAALAAAIABxYJuZFQ=' },
}

/** Main profile, level 2, 8 bits, 4:2:0, with its three parameter sets. */
function hevcConfigurationRecord(): Uint8Array<ArrayBuffer> {
  const record =
    'AQFgAAAAkAAAAAAAPPAA/P34+AAADwOgAAEAGEABDAH//wFgAAADAJAAAAMAAAMAPJWYCaEAAQAqQgEBAWAAAAMAkAAAAwAAAwA8oAoIDxZZWaSTK8BaAgAAAwACAAADADwQogABAAdEAcFytGJA'
  return Uint8Array.from(atob(record), (character) => character.charCodeAt(0))
}
