import { useEditorConfig } from 'editor-kit/ui/frame'
import styles from './pictures/ClipAtlas.module.css'

/** Stands for what a sound looks like. */
export function AudioWaveIcon() {
  const { ui } = useEditorConfig()
  const address = `${ui?.baseURL ?? ''}audio-wave.svg`
  return <div className={styles.audioAtlas} style={{ maskImage: `url(${JSON.stringify(address)})` }} />
}
