/** Turns HDR frames into ordinary pictures by drawing them on an ordinary canvas. The picture holds until the next one. */
export class HdrCanvas {
  private canvas: OffscreenCanvas | undefined

  toneMap(frame: VideoFrame): OffscreenCanvas {
    const { codedWidth: width, codedHeight: height } = frame
    this.canvas ??= new OffscreenCanvas(width, height)
    if (this.canvas.width !== width || this.canvas.height !== height) Object.assign(this.canvas, { width, height })
    this.canvas.getContext('2d')?.drawImage(frame, 0, 0)
    return this.canvas
  }
}
