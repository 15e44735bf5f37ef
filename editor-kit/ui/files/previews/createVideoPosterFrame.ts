/**
 * Loads a video into an element that never joins the page, moves to an early moment and draws that
 * frame as a JPEG whose longer side is 256 pixels. Each wait runs through happened, which settles
 * on the event, on an error or after five seconds. A failure on the way is logged and ends in
 * null.
 */
const side = 256
const patience = 5000

/** A picture from the first moments of a film; nothing when it can't be had. */
export async function createVideoPosterFrame(address: string): Promise<Blob | null> {
  const video = document.createElement('video')
  try {
    Object.assign(video, { muted: true, playsInline: true, preload: 'auto', src: address })
    await happened(video, 'loadeddata', 'Video load')
    if (Number.isFinite(video.duration)) {
      // A clip of 0.2 seconds goes to 0.2, a longer one to 0.5.
      video.currentTime = Math.min(0.5, video.duration)
      await happened(video, 'seeked', 'Seek')
    }
    // 1920 by 1080 is scaled by 256/1920 and becomes 256 by 144.
    const scale = Math.min(side / video.videoWidth, side / video.videoHeight)
    const canvas = new OffscreenCanvas(Math.round(video.videoWidth * scale), Math.round(video.videoHeight * scale))
    const context = canvas.getContext('2d')
    if (!context) throw new Error('Could not create canvas context')
    context.drawImage(video, 0, 0, canvas.width, canvas.height)
    // Awaited here so that a failed encoding still reaches the catch.
    return await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 })
  } catch (error) {
    console.error('Thumbnail generation failed:', error)
    return null
  } finally {
    // Lets go of the decoder.
    video.removeAttribute('src')
    video.load()
  }
}

function happened(video: HTMLVideoElement, event: 'loadeddata' | 'seeked', what: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`${what} timeout`)), patience)
    const settle = (end: () => void) => () => {
      clearTimeout(timer)
      end()
    }
    video.addEventListener(event, settle(resolve), { once: true })
    video.addEventListener(
      'error',
      settle(() => reject(new Error(`${what} failed`))),
      { once: true },
    )
  })
}
