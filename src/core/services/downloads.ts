import { mask, unmask } from '#core/pages/mask'
import { http } from '#framework/http'
import { alert } from '#framework/MessageBox'
import { isDesktop, osName } from '#platform/device'
import { openExternal } from '#platform/openExternal'
import { isPhoneApp, phone } from '#platform/phone'
import { session } from '#platform/session'

/** Opens a report that the services have made, or lets the agent send it from the phone app. */
export async function downloadVarnelFile(address: string, share = false): Promise<void> {
  if (share && isPhoneApp()) return sharePdfFile(address)
  if (isDesktop()) return showFile(address)
  unmask()
  openOnPhone(address)
}

/** Lets the agent send a file to a customer from the phone's share sheet, and covers the page until that is closed. */
export async function sharePdfFile(address: string, formName = ''): Promise<void> {
  const { mobileNumber, emailId } = agentDetails()
  const agent = `${session.get('profileUserName')}${mobileNumber}${emailId}`
  const message = `Dear Customer, Please find ${formName}form from QEV India, Thank you,${agent}`
  mask()
  try {
    await phone().share?.({ subject: 'The subject', message, files: [address] })
  } catch (error) {
    console.warn('Sharing failed with message:', error)
  }
  unmask()
}

/** How customers reach the agent, as the landing page keeps it. */
export function agentDetails(): { mobileNumber: string | number; emailId: string } {
  try {
    const { mobileNumber = '', emailId = '' } = JSON.parse(localStorage.getItem('AgentDetails') ?? '{}') ?? {}
    return { mobileNumber, emailId }
  } catch {
    return { mobileNumber: '', emailId: '' }
  }
}

/** An iPhone shows files by itself; Android leaves them to the application that the user has for them. */
function openOnPhone(address: string): void {
  if (osName() === 'iOS') openExternal(address, '_blank', 'location=no,EnableViewPortScale=yes')
  if (osName() === 'Android') openExternal(address, '_system', 'location=yes')
}

async function showFile(address: string): Promise<void> {
  const { status, file } = await http.send({ method: 'GET', address, binary: true })
  unmask()
  if (status !== 200 || !file || window.open(URL.createObjectURL(file))) return
  alert('Alert', 'Pop-up Blocker is enabled! Please add this site to your exception list.')
}
