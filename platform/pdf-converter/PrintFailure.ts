/** What keeps a file from becoming a print file, as a sentence for the person. */
export class PrintFailure extends Error {
  override readonly name = 'PrintFailure'
}
