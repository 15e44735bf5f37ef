/** Milliseconds that handing a frame to the graphics takes at most where a graphics card does the work. */
const quick = 4

/** Frames after which their average tells what kind of machine this is. */
const trials = 3

/**
 * Where the processor draws, web views take many times as long to turn a frame into a texture as to copy its pixels and upload
 * those. The first frames tell.
 */
export class UploadCost {
  private uploads = 0
  private spent = 0

  get isHigh(): boolean {
    return this.uploads >= trials && this.spent / this.uploads > quick
  }

  measure(upload: () => void): void {
    const start = performance.now()
    upload()
    if (this.uploads >= trials) return
    this.uploads++
    this.spent += performance.now() - start
  }
}
