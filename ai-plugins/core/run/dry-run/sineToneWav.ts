/**
 * Writes a header and the samples of a sine wave into one buffer and hands out an object URL,
 * which keeps the file in memory until it is revoked or the page goes.
 */
const sampleRate = 44_100
const headerSize = 44
const bytesPerSample = 2

/** The address of a WAV file with one tone. */
export function sineToneWav(frequency: number, seconds: number): string {
  // Three seconds make 132,300 samples and 264,600 bytes.
  const count = Math.floor(sampleRate * seconds)
  const size = count * bytesPerSample
  const file = new DataView(new ArrayBuffer(headerSize + size))
  const text = (at: number, word: string) => {
    for (const [index, letter] of [...word].entries()) file.setUint8(at + index, letter.charCodeAt(0))
  }
  text(0, 'RIFF')
  // This size leaves out the first eight bytes: 264,636 for three seconds. `true` asks for
  // little-endian, which WAV requires and `DataView` doesn't do by default.
  file.setUint32(4, headerSize - 8 + size, true)
  text(8, 'WAVEfmt ')
  file.setUint32(16, 16, true)
  // Whole numbers, one channel.
  file.setUint16(20, 1, true)
  file.setUint16(22, 1, true)
  file.setUint32(24, sampleRate, true)
  file.setUint32(28, sampleRate * bytesPerSample, true)
  file.setUint16(32, bytesPerSample, true)
  file.setUint16(34, bytesPerSample * 8, true)
  text(36, 'data')
  file.setUint32(40, size, true)
  for (let index = 0; index < count; index++) {
    const sample = Math.sin((2 * Math.PI * frequency * index) / sampleRate)
    // A factor of 0x7fff keeps both peaks within a signed 16-bit number.
    file.setInt16(headerSize + index * bytesPerSample, Math.round(sample * 0x7fff), true)
  }
  return URL.createObjectURL(new Blob([file.buffer], { type: 'audio/wav' }))
}
