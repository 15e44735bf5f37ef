/** Why a file can't be used, and what would work, as the end of a sentence that begins with its name. */
export const problems = {
  damaged: 'is damaged. Export or copy it once more.',
  gone: 'can’t be read any more. Choose it once more where it lies now.',
  huge: 'has too many pixels. Save it smaller and use that.',
  unplayable: 'is in a format that can’t be played. Save films as MP4 (H.264) and sounds as MP3, and use that.',
  unreadable: 'is in a format that can’t be shown. Save it as PNG, JPEG or SVG and use that.',
}

export type Problem = keyof typeof problems

export class UnusableFile extends Error {
  constructor(
    readonly file: string,
    readonly problem: Problem,
    options?: ErrorOptions,
  ) {
    super(`${file} ${problems[problem]}`, options)
  }
}
