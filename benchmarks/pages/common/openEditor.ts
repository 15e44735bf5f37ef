import { TrelvoEditorSDK } from 'editor-kit/ui/editor'

/** An editor of the kit that fills the page, with all that it can do. */
export async function openEditor(): Promise<TrelvoEditorSDK> {
  const host = document.body.appendChild(document.createElement('main'))
  host.style.height = '900px'
  const trelvo = await TrelvoEditorSDK.create(host, { baseURL: 'assets/', logger: () => {} })
  trelvo.feature.enable('zv.zelvan.*')
  return trelvo
}

/** Where the parts of the interface are. */
export const partsOfEditor = (): ShadowRoot => document.querySelector('#root-shadow')!.shadowRoot!
