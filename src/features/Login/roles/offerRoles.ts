import './roles.css'
import { loadReferenceTables, referenceTables } from '#core/reference/referenceTables'
import { currentApp } from '#core/session/currentApp'
import { chooseRole } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import { isDesktop } from '#platform/device'
import { zv_select } from '#widgets/fields/choice'
import type { Login } from '../Login'
import { LoginLocale } from '../LoginLocale'
import { roleRows } from './roleRows'

/** Lets somebody choose as whom to sign in, where the application has several roles. */
export async function offerRoles(login: Login): Promise<void> {
  await loadReferenceTables()
  const roles = rolesOf(currentApp.name)
  const isWanted = ({ roleId }: { roleId: string }) => roleId === login.wanted
  // Some come by an address of their own: a phone's table lacks the group schemes, and none lists employees.
  if (!roles.some(isWanted))
    roles.push(
      referenceTables.UserRoles.data.find(isWanted) ?? { roleId: login.wanted, roleName: 'Employee' },
    )
  if (roles.length < 2) return
  login.headline.add(
    zv_select({
      name: 'userRole',
      cls: 'userrole nolabel',
      label: locale.getConfigs(LoginLocale).ID_Login_Label_LoginAs,
      rows: roleRows(roles),
      value: login.wanted,
      onChange: async (role, field) => {
        await login.onDropdown(role)
        if (role !== login.wanted) return
        // Without its form it wasn't taken.
        field.set({ value: login.userRole })
        chooseRole(login.userRole)
      },
    }),
  )
}

/** The roles that the reference tables give an application. A phone has a shorter table. */
export function rolesOf(application: string): { roleId: string; roleName: string }[] {
  const { ModernUserRoles, UserRoles } = referenceTables
  return (
    [isDesktop() ? UserRoles : ModernUserRoles, UserRoles]
      .map(({ data }) => data.filter(({ roleCategory }) => roleCategory.split(',').includes(application)))
      .find(rows => rows.length) ?? []
  )
}
