/** Only iPhones open their programs below what floats. */
export const RoomForPrograms = () => null;
