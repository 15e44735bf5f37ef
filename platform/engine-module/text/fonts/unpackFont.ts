import { woff2Decode, woffDecode } from 'woff-lib/decode'

const unpackers: Readonly<Record<string, typeof woffDecode | undefined>> = { wOFF: woffDecode, wOF2: woff2Decode }

/** A font as every reader knows it. Names of files say nothing of how they are packed. */
export async function unpackFont(file: Uint8Array): Promise<Uint8Array> {
  const unpack = unpackers[String.fromCharCode(...file.subarray(0, 4))]
  return unpack ? unpack(file) : file
}
