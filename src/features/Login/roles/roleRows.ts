import { locale } from '#core/texts/locale'

/** The reference tables name the roles in English. */
const names = locale.getConfigs<Record<string, string>>({
  IN_En: {},
  IN_Hi: {
    ADMIN: 'एडमिनिस्ट्रेटर',
    Agent: 'एजेंट',
    CLASS_1_OFFICER: 'शाखा प्रबंधक',
    CUSTOMER_ZONE: 'ग्राहक केंद्र',
    Customer: 'ग्राहक',
    EMPLOYEE: 'कर्मचारी',
    GROUP_ANNUITY_MEMBER: 'समूह वार्षिकी सदस्य',
    GROUP_POLICY_MASTER: 'समूह मास्टर पॉलिसीधारक',
    GROUP_SCHEME_MEMBER: 'समूह योजना सदस्य',
    MIS_ADMIN: 'एमआईएस एडमिनिस्ट्रेटर',
    PORTALSUPPORT: 'पोर्टल सहायता',
  },
})

interface Role {
  roleId: string
  roleName: string
}

/** Roles as a list offers them: by their names on this page, and in the order of those. */
export const roleRows = (roles: Role[]): { value: string; text: string }[] =>
  roles
    .map(({ roleId, roleName }) => ({ value: roleId, text: names[roleId] ?? roleName }))
    .sort((one, other) => one.text.localeCompare(other.text))
