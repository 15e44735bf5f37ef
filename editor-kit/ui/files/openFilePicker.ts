import { readAsDataURL } from './readAsDataURL'

/** The forms in which a picked file can be had. */
export interface FileForms {
  File: File
  blob: File
  objectURL: string
  dataURL: string
  text: string
  arrayBuffer: ArrayBuffer
}

const forms: { readonly [Form in keyof FileForms]: (file: File) => FileForms[Form] | Promise<FileForms[Form]> } = {
  File: (file) => file,
  blob: (file) => file,
  objectURL: (file) => URL.createObjectURL(file),
  dataURL: (file) => nonEmpty(readable(readAsDataURL(file)), 'data URL'),
  text: (file) => nonEmpty(readable(file.text()), 'text'),
  arrayBuffer: (file) => readable(file.arrayBuffer()),
}

/** Lets the person pick a file of the accepted types, and gives it in the form that was asked for. */
export async function openFilePicker<Form extends keyof FileForms = 'File'>(
  accept: string,
  form: Form = 'File' as Form,
): Promise<FileForms[Form]> {
  const file = await pickFile(accept)
  if (!Object.hasOwn(forms, form)) throw new Error(`Unsupported return type: ${form}`)
  return forms[form](file)
}

/** After this long the window has told of a picked file. */
const patience = 500

/** The input stands in the page while the picker is open, or some web views forget it. */
async function pickFile(accept: string): Promise<File> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept, hidden: true })
  document.body.append(input)
  try {
    return await new Promise<File>((resolve, reject) => {
      input.addEventListener('change', () => {
        const [file] = input.files ?? []
        if (file) resolve(file)
        else reject(new Error('No files selected'))
      })
      const cancel = () => reject(new Error('Failed to read file'))
      if ('oncancel' in input) input.addEventListener('cancel', cancel)
      else window.addEventListener('focus', () => setTimeout(cancel, patience), { once: true })
      input.click()
    })
  } finally {
    input.remove()
  }
}

const readable = <Content>(reading: Promise<Content>): Promise<Content> =>
  reading.catch((cause) => {
    throw new Error('Failed to read file', { cause })
  })

async function nonEmpty(reading: Promise<string>, form: string): Promise<string> {
  const content = await reading
  if (!content) throw new Error(`Failed to read file as ${form}`)
  return content
}
