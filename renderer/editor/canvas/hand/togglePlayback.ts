import type { TrelvoEngine } from 'editor-kit'

/** Starts the page in view or halts it. One that has come to its end begins anew. */
export function togglePlayback({ block, scene }: TrelvoEngine): void {
  const page = scene.get() === null ? null : scene.getCurrentPage()
  if (page === null) return
  const isPlaying = block.isPlaying(page)
  if (!isPlaying && block.getPlaybackTime(page) >= block.getDuration(page)) block.setPlaybackTime(page, 0)
  block.setPlaying(page, !isPlaying)
}
