/*
 * Builds the command lines with which other programs draw one page of a PDF at a given size into a
 * PNG, and runs commands. The functions in `programs` only return parameters; `answerOf` is what
 * starts a process.
 */
import { execFile } from 'node:child_process'
import { promisify } from 'node:util'

const run = promisify(execFile)

type Sized = { readonly width: number; readonly height: number }

/** Other programs that draw PDFs, by the name of their command. */
export const programs: Readonly<
  Record<string, (pdf: string, page: number, size: Sized, picture: string) => readonly string[]>
> = {
  // This command adds `.png` to the name itself, so the ending comes off first: `a.png` is passed
  // as `a`.
  pdftoppm: (pdf, page, { width, height }, picture) => [
    ...['-png', '-singlefile', '-f', `${page}`, '-l', `${page}`],
    ...['-scale-to-x', `${width}`, '-scale-to-y', `${height}`, pdf, picture.replace(/\.png$/, '')],
  ],
  mutool: (pdf, page, { width, height }, picture) => [
    ...['draw', '-q', '-f', '-w', `${width}`, '-h', `${height}`, '-o', picture, pdf, `${page}`],
  ],
  gs: (pdf, page, { width, height }, picture) => [
    ...['-q', '-dSAFER', '-dBATCH', '-dNOPAUSE', '-sDEVICE=png16m', '-dTextAlphaBits=4', '-dGraphicsAlphaBits=4'],
    ...[`-g${width}x${height}`, '-dPDFFitPage', `-dFirstPage=${page}`, `-dLastPage=${page}`, '-o', picture, pdf],
  ],
}

/** What a command says; nothing where it isn't installed. */
export async function answerOf(command: string, parameters: readonly string[]): Promise<string | undefined> {
  try {
    const { stderr, stdout } = await run(command, parameters, { maxBuffer: 1e8 })
    return stdout + stderr
  } catch (error) {
    // ENOENT means that the command wasn't found. One that ran and failed carries its exit status
    // as the code, so its error goes on to the caller.
    if (error instanceof Error && 'code' in error && error.code === 'ENOENT') return undefined
    throw error
  }
}
