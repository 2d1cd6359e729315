/** What is stored goes with the application, except on iPhones. */
export const forgetFormerInstallation = async (_key: string) => {};
